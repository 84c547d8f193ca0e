// Makes a fresh clone ready to run: the packages, and with --browser a Chromium for the tests.
import { execFileSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  execFileSync('npm', ['ci', '--no-fund', '--no-audit'], { stdio: 'inherit' })
}

const onPath = name => process.env.PATH.split(delimiter).some(folder => existsSync(join(folder, name)))
const haveBrowser = () => process.env.CHROMIUM || onPath('chromium') || onPath('chromium-browser') || onPath('google-chrome')

if (process.argv.includes('--browser') && !haveBrowser()) {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) {
    console.error('The browser tests need Chromium: install it (Debian: apt-get install chromium) or set CHROMIUM to its path.')
    process.exit(1)
  }
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  execFileSync('apt-get', ['update', '-q'], { stdio: 'inherit', env })
  execFileSync('apt-get', ['install', '-y', '-q', 'chromium', 'fonts-noto-cjk'], { stdio: 'inherit', env })
}
