/*
 * Starts the demo shop and prints its address. With --dev, Vite's development server hands
 * requests to the sandbox's handler; otherwise the app is built first, then served from dist.
 */
import { build, createServer } from 'vite'
import { createSandbox, serve } from './server'

const port = Number(process.env.PORT ?? 5173)
const host = process.env.HOST
const isDev = process.argv.includes('--dev')

async function start() {
  if (isDev) {
    const sandbox = await createSandbox()
    const vite = await createServer({
      server: { port, host, strictPort: true },
      plugins: [{
        name: 'sandbox',
        // Vite would later call a function returned here, and use() returns the middleware app,
        // itself a function; void prevents that.
        configureServer: server => void server.middlewares.use(sandbox.handle),
      }],
    })
    await vite.listen()
    return `http://localhost:${port}`
  }
  await build({ logLevel: 'warn' })
  return (await serve('dist', port, { host })).url
}

try {
  console.log(`\n  The demo shop is open: ${await start()}\n  Log in with 13800138000 and the SMS code 123456, or the password demo123456.\n`)
} catch (error) {
  // Vite's strictPort error has only a message, not this code.
  const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE' || /already in use/.test(String(error))
  console.error(taken ? `Port ${port} is taken: choose another, for example PORT=${port + 1} npm ${isDev ? 'run dev' : 'start'}` : error)
  process.exit(1)
}
