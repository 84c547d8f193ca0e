// Makes a fresh clone ready to run: the packages, with --browser a Chromium, and with --browsers also iPhones' engine in two versions.
import { execFileSync, execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const installed = 'node_modules/.package-lock.json'
// npm writes this file when it installs. If it is older than `package-lock.json`, the lock has
// changed since, and the packages are installed again.
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  execSync('npm ci --no-fund --no-audit', { stdio: 'inherit' })
}

const onPath = name => process.env.PATH.split(delimiter).some(folder => existsSync(join(folder, name)))
/**
 * Windows has no `getuid`; the optional call then gives undefined, and nothing is installed
 * through apt.
 */
const canInstall = process.getuid?.() === 0 && onPath('apt-get')

function install(...packages) {
  // Waits up to 600 seconds for another process to let go of the package lock, and asks no
  // questions that would halt a script.
  const apt = (...words) => execFileSync('apt-get', ['-q', '-o', 'DPkg::Lock::Timeout=600', ...words], { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
  apt('update')
  apt('install', '-y', ...packages)
}

const wantsAll = process.argv.includes('--browsers')
if (wantsAll || process.argv.includes('--browser')) {
  // A path in `CHROMIUM` counts as a browser without a look at whether it exists.
  const isThere = process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome'].some(onPath)
  if (!isThere && canInstall) install('chromium', 'fonts-noto-cjk')
  else if (!isThere) execSync('npx playwright install chromium', { stdio: 'inherit' })
}

// One missing program is enough to ask for the whole set.
if (wantsAll && !(onPath('WPEWebDriver') && onPath('WebKitWebDriver') && onPath('cog') && onPath('xvfb-run'))) {
  const packages = ['wpewebkit-driver', 'cog', 'webkit2gtk-driver', 'xvfb', 'xauth']
  if (canInstall) install('--no-install-recommends', ...packages)
  else console.warn(`Nothing is tested in iPhones' engine here. On Debian these packages bring it: ${packages.join(' ')}`)
}
