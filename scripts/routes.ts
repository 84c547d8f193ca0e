// Lists the pages that have no screen yet.
import { readFileSync } from 'node:fs'

const rows = readFileSync('src/routes.ts', 'utf8').match(/\{ path: .*/g) ?? []
const missing = rows.filter(row => !/(screen|component):/.test(row)).map(row => row.match(/'(.*?)'/)![1])
console.log(missing.join('\n'))
console.log(`${missing.length} of ${rows.length} pages have no screen yet`)
