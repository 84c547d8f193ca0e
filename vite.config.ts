import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import type { Plugin, Rollup } from 'vite'
import { defineConfig } from 'vitest/config'
import app from './package.json' with { type: 'json' }
import { icons } from './icons/plugin.ts'
import { postcss } from './styles.ts'
import { brand } from './tenants/brand.ts'
import type { Tenant } from './tenants/keys.ts'
import { policyOf, TOO_OLD } from './tenants/policy.ts'
import { readOwnTenant } from './tenants/read.ts'

const target = app.browserslist.map(phone => phone.toLowerCase().replace(' ', ''))

/** One file for the first lines, one for the app, one for what many pages need; the rest comes with the page that uses it. */
const chunks = [
  { name: 'first', tags: ['$initial' as const], priority: 4 },
  { name: 'app', test: /src\/main\.ts/, priority: 3 },
  { name: 'common', minShareCount: 10, priority: 2 },
  // Many shoppers begin here, from a friend's link.
  { name: 'goods', test: /GoodsDetail\.vue/, priority: 1 },
]

/** The hosts that the first page asks, where they aren't its own. */
const firstHosts = ({ profile: { API_HOST, IMAGE_CDN, SHARE_HOST_ORIGIN } }: Tenant) =>
  [{ href: API_HOST, crossorigin: true }, { href: IMAGE_CDN }].filter(({ href }) => href.startsWith('https:') && !href.startsWith(SHARE_HOST_ORIGIN))

/** What a build's page says itself: what it may load, and what the first lines will call for, so that it comes together with them. */
const opening = (tenant: Tenant, mode: string): Plugin => ({
  name: 'opening',
  // Hot reload brings scripts and styles in ways that the policy wouldn't let through.
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const app = Object.values(bundle).find(chunk => chunk.type === 'chunk' && chunk.name === 'app') as Rollup.OutputChunk
      const link = (rel: string) => (file: string) =>
        ({ tag: 'link', injectTo: 'head' as const, attrs: { rel, crossorigin: true, href: `./${file}` } })
      return {
        html: html.replace(/<meta charset.*>/, charset => `${charset}\n    <meta http-equiv="Content-Security-Policy" content="${policyOf(tenant)}">`),
        tags: [
          // A phone package calls nobody before the shopper has agreed.
          ...(mode === 'phone' ? [] : firstHosts(tenant)).map(attrs => ({ tag: 'link', injectTo: 'head' as const, attrs: { rel: 'preconnect', ...attrs } })),
          ...[app.fileName, ...app.imports].filter(file => !html.includes(file)).map(link('modulepreload')),
          ...[...app.viteMetadata!.importedCss].map(link('stylesheet')),
          { tag: 'script', children: TOO_OLD, injectTo: 'body-prepend' },
        ],
      }
    },
  },
})

/** The first page runs most of its scripts: browsers compile them whole while they come, not function by function as each is called. */
const compiledAhead: Plugin = {
  name: 'compiled-ahead',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const chunk of Object.values(bundle)) {
        if (chunk.type === 'chunk' && (chunk.isEntry || chunk.name === 'app')) chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
      }
    },
  },
}

export default defineConfig(({ mode }) => {
  const whole = readOwnTenant()
  const { phone, ...tenant } = whole
  return {
    define: { __TENANT__: JSON.stringify(tenant), __APP_VERSION__: JSON.stringify(phone?.VERSION ?? app.version), __STAND_INS__: tenant.deployment.STAND_INS },
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    base: './',
    plugins: [vue({ features: { optionsAPI: false } }), icons(), brand(whole), opening(tenant, mode), compiledAhead],
    css: { postcss },
    build: {
      target,
      reportCompressedSize: false,
      // Browsers that don't know it are told to preload scripts in an older way.
      modulePreload: { polyfill: false },
      outDir: mode === 'gallery' ? 'dist-gallery' : 'dist',
      rolldownOptions: {
        // Busy machines would be warned with each build.
        checks: { bundlerTimings: false },
        output: { codeSplitting: { groups: chunks } },
        // Who takes one thing from a feature's index.ts doesn't load all the others that it names.
        treeshake: { moduleSideEffects: [{ test: /\/features\/[^/]+\/index\.ts$/, sideEffects: false }] },
      },
    },
    test: {
      environment: 'happy-dom',
      // A busy machine may take long; nothing here waits for its own sake.
      testTimeout: 60_000,
      pool: 'vmThreads',
      // As in the browser: nobody need catch a failed call that the shopper has been told of.
      onUnhandledError: error => (error as { ok?: boolean }).ok !== false,
      include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'tenants/**/*.test.ts', 'phone/**/*.test.ts', '*.test.ts'],
    },
  }
})
