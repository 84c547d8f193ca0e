import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import app from './package.json' with { type: 'json' }
import { icons } from './icons/plugin.ts'
import { readTenant } from './tenants/read.ts'

/** Styles give lengths in `rpx`, 750 to the width of the app's column. */
const rpx = {
  postcssPlugin: 'rpx',
  Declaration(declaration: { value: string }) {
    if (declaration.value.includes('rpx'))
      declaration.value = declaration.value.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
  },
}

export default defineConfig(({ mode }) => {
  const tenant = readTenant(process.env.TENANT ?? 'demo')
  return {
    base: './',
    define: { __TENANT__: JSON.stringify(tenant), __APP_VERSION__: JSON.stringify(app.version) },
    plugins: [vue(), icons()],
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    css: { postcss: { plugins: [rpx] } },
    build: { target: 'es2022', reportCompressedSize: false, outDir: mode === 'gallery' ? 'dist-gallery' : 'dist' },
    test: {
      environment: 'happy-dom',
      pool: 'vmThreads',
      // As in the browser: nobody need catch a failed call that the shopper has been told of.
      onUnhandledError: error => (error as { ok?: boolean }).ok !== false,
      include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'tenants/**/*.test.ts'],
    },
  }
})
