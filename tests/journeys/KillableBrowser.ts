import { type ChildProcess, spawn } from 'node:child_process'
import { type BrowserContext, chromium, type Page } from 'playwright-core'
import { findChromium } from '../../tools/chromium'
import { longestStepMs } from './journey'

/** A browser that can be killed, with a profile that outlives it. */
export class KillableBrowser {
  private constructor(
    private readonly child: ChildProcess,
    private readonly context: BrowserContext,
  ) {
    context.setDefaultTimeout(longestStepMs)
  }

  static async start(profile: string): Promise<KillableBrowser> {
    const options = ['--headless=new', '--no-sandbox', '--no-first-run', '--remote-debugging-port=0']
    const child = spawn(findChromium(), [...options, `--user-data-dir=${profile}`, 'about:blank'], {
      detached: true,
      stdio: ['ignore', 'ignore', 'pipe'],
    })
    // A journey that fails leaves no browser running.
    const end = () => process.kill(-child.pid!, 'SIGKILL')
    process.once('exit', end)
    child.once('exit', () => process.off('exit', end))
    const endpoint = await new Promise<string>((resolve, reject) => {
      let said = ''
      child.stderr.on('data', text => {
        said += text
        const found = /DevTools listening on (ws:\S+)/.exec(said)?.[1]
        if (found) resolve(found)
      })
      child.on('exit', () => reject(new Error(said)))
    })
    const [context] = (await chromium.connectOverCDP(endpoint)).contexts()
    return new KillableBrowser(child, context!)
  }

  newPage(): Promise<Page> {
    return this.context.newPage()
  }

  async kill(): Promise<void> {
    const over = new Promise(done => this.child.once('exit', done))
    process.kill(-this.child.pid!, 'SIGKILL')
    await over
  }
}
