import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { brotliDecompressSync } from 'node:zlib'
import { chromium } from '@playwright/test'
import config from '../playwright.config'

const folder = path.resolve('node_modules/.cache/chromium-92')

/** Whether there is a Chromium for this machine as old as the oldest supported phones. */
export const hasOlderBrowser = process.platform === 'linux' && process.arch === 'x64'

/** npm has it for Linux, compressed, with the libraries that it needs. */
function install() {
  if (existsSync(folder)) return
  const work = `${folder}.${process.pid}`
  mkdirSync(work, { recursive: true })
  execFileSync('npm', ['pack', '--silent', '@sparticuz/chromium@92.0.0'], { cwd: work, stdio: 'ignore' })
  execFileSync('tar', ['xzf', readdirSync(work)[0]!, '--strip-components=2', 'package/bin'], { cwd: work })
  const unpacked = (file: string) => brotliDecompressSync(readFileSync(path.join(work, file)))
  writeFileSync(path.join(work, 'chromium'), unpacked('chromium.br'), { mode: 0o755 })
  execFileSync('tar', ['x', 'lib'], { cwd: work, input: unpacked('aws.tar.br') })
  for (const file of readdirSync(work)) if (/\.(br|tgz)$/.test(file)) rmSync(path.join(work, file))
  try {
    renameSync(work, folder)
  } catch {
    // Another test was faster.
    rmSync(work, { recursive: true })
  }
}

/** Opens a page in it, which ends with its browser: `page.context().browser()!.close()`. */
export async function openOlderBrowser(baseURL?: string) {
  install()
  for (;;) {
    const browser = await chromium.launch({
      executablePath: path.join(folder, 'chromium'),
      env: { ...process.env as Record<string, string>, LD_LIBRARY_PATH: path.join(folder, 'lib') },
      args: ['--no-sandbox'],
    })
    // On a busy machine it now and then never opens its first page.
    const page = await Promise.race([browser.newPage({ ...config.use, baseURL }), setTimeout(10_000, undefined)])
    if (page) return page
    await Promise.race([browser.close(), setTimeout(2000)])
  }
}
