// Makes the Android and the iOS project of a tenant, ready for Android Studio and Xcode.
import { mkdirSync, rmSync } from 'node:fs'
import path from 'node:path'
import { build } from 'vite'
import type { Tenant } from '../tenants/keys.ts'
import { readOwnTenant, stop } from '../tenants/read.ts'
import { makeProjects } from './make.ts'

const name = process.env.TENANT ?? 'demo'
// A demo shop's phones find it where `npm start` serves it; that is this machine, for an emulator.
process.env.ORIGIN ??= 'http://localhost:5173'
const tenant = readOwnTenant()
if (!tenant.phone) stop(`${name} has no part "phone", which packages need. README.md says what stands there.`)

const folder = `dist-phone/${path.basename(name, '.json')}`
rmSync(folder, { recursive: true, force: true })
mkdirSync(folder, { recursive: true })
await build({ mode: 'phone', logLevel: 'warn', build: { outDir: `${folder}/www` } })
await makeProjects(folder, tenant as Required<Tenant>).catch((error: Error) => stop(error.message))
console.log(`\n  ${tenant.profile.NAME} ${tenant.phone.VERSION}\n  Open ${folder}/android in Android Studio, ${folder}/ios/App/App.xcodeproj in Xcode.\n`)
