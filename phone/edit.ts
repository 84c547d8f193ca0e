import { readFileSync, writeFileSync } from 'node:fs'

/** Changes a file that Capacitor made; what it no longer has stops the command, so that nothing is left out in silence. */
export function edit(file: string, changes: [found: string | RegExp, put: string][]) {
  let text = readFileSync(file, 'utf8')
  for (const [found, put] of changes) {
    if (typeof found === 'string' ? !text.includes(found) : !found.test(text)) throw new Error(`${file} has no ${found}`)
    text = typeof found === 'string' ? text.replaceAll(found, () => put) : text.replace(found, put)
  }
  writeFileSync(file, text)
}
