import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { brotliDecompressSync } from 'node:zlib'

const folder = path.resolve('node_modules/.cache/chromium-92')

/** What it takes to start a Chromium as old as the oldest supported phones; nothing where there is none for the machine. */
export const olderBrowser = process.platform === 'linux' && process.arch === 'x64' ? {
  executablePath: path.join(folder, 'chromium'),
  env: { ...process.env as Record<string, string>, LD_LIBRARY_PATH: path.join(folder, 'lib') },
  args: ['--no-sandbox'],
} : undefined

/** npm has it for Linux, compressed, with the libraries that it needs. */
export function installOlderBrowser() {
  if (!olderBrowser || existsSync(folder)) return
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
