import { spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { createServer, type AddressInfo } from 'node:net'

/** The engine of iPhones, as Debian has it: one that is as old as the oldest that the shop is made for, and today's. */
export const webKits = [
  { name: 'WebKit of 2022', command: ['WPEWebDriver'], capabilities: { 'wpe:browserOptions': { binary: '/usr/bin/cog', args: ['--automation', '--platform=headless'] } } },
  { name: 'WebKit of today', command: ['xvfb-run', '--auto-servernum', 'WebKitWebDriver'], capabilities: {} },
].map(webKit => ({ ...webKit, isThere: existsSync(`/usr/bin/${webKit.command.at(-1)}`) }))

/** Its windows have sizes of their own. So the app runs in a frame of a phone's size, small enough to be seen whole. */
const PHONE = '<iframe style="position: fixed; top: 0; left: 0; width: 375px; height: 812px; border: 0; transform: scale(0.7); transform-origin: 0 0"></iframe>'

const freePort = () => new Promise<number>(resolve => {
  const server = createServer().listen(0, () => {
    const { port } = server.address() as AddressInfo
    server.close(() => resolve(port))
  })
})

export async function startWebKit({ command: [command, ...options], capabilities }: typeof webKits[number]) {
  const port = await freePort()
  const { pid } = spawn(command!, [...options, `--port=${port}`], { detached: true, stdio: 'ignore' })
  // With all that it has started.
  const close = async () => void process.kill(-pid!)

  async function ask<Answer>(path: string, body: object): Promise<Answer> {
    const response = await fetch(`http://127.0.0.1:${port}/session${path}`, { method: 'POST', body: JSON.stringify(body) })
    const { value } = await response.json() as { value: Answer & { error?: string, message?: string } }
    if (!response.ok) throw new Error(`${value.error}: ${value.message}`)
    return value
  }

  /** The driver takes a moment until it listens. */
  async function begin(patience = 100): Promise<{ sessionId: string }> {
    try {
      return await ask('', { capabilities: { alwaysMatch: capabilities } })
    } catch (error) {
      if (patience && error instanceof TypeError) {
        await new Promise(resolve => setTimeout(resolve, 100))
        return begin(patience - 1)
      }
      await close()
      throw error
    }
  }
  const { sessionId } = await begin()
  const run = <Answer>(script: string) => ask<Answer>(`/${sessionId}/execute/sync`, { script: `return ${script}`, args: [] })

  return {
    run,
    close,
    async tap(selector: string) {
      const [element] = Object.values(await ask<Record<string, string>>(`/${sessionId}/element`, { using: 'css selector', value: selector }))
      await ask(`/${sessionId}/element/${element}/click`, {})
    },
    /** On the keyboard, whatever has the focus. */
    type: (text: string) => ask(`/${sessionId}/actions`, {
      actions: [{ type: 'key', id: 'keyboard', actions: [...text].flatMap(value => [{ type: 'keyDown', value }, { type: 'keyUp', value }]) }],
    }),
    async open(url: string) {
      // Any page of the same host will do to hold the frame.
      await ask(`/${sessionId}/url`, { url: new URL('/static/', url).href })
      await run(`document.body.innerHTML = ${JSON.stringify(PHONE)}`)
      await run(`document.querySelector('iframe').src = ${JSON.stringify(url)}`)
      await ask(`/${sessionId}/frame`, { id: 0 })
    },
  }
}
