import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { type IncomingMessage, request, type ServerResponse } from 'node:http'
import { LocalServer } from './LocalServer'

const built = (file: string) => readFileSync(new URL(`../../dist/${file}`, import.meta.url), 'utf8')
/** The release number in a built worker. A large one is written as "0xf4d2c". */
const builtNumber = /number:\d\w*/
const hashOf = (content: string) => createHash('sha256').update(content).digest('hex').slice(0, 32)

/** A server that offers one release of the app after the other, as large as the real ones or tiny. It can be gone as well. */
export class ReleaseServer extends LocalServer {
  release = 1
  isGone = false
  /** True where the list of the new release is there, but not yet its files. */
  isHalf = false

  /** `behind` is the address of a server with the real app; without it, each release has thirty little files. */
  constructor(private readonly behind?: string) {
    super()
  }

  protected answer(asked: IncomingMessage, response: ServerResponse): void {
    if (this.isGone) asked.socket.destroy()
    else if (!this.give(asked.url?.replace(/\?.*/, '') ?? '', response)) this.passOn(asked, response)
  }

  private give(path: string, response: ServerResponse): boolean {
    const content =
      path === '/serviceWorker.js' ? this.worker() : this.filesOf(this.release - Number(this.isHalf))[path]
    if (content === undefined) return false
    const kind = path.endsWith('.js') ? 'text/javascript' : 'text/html'
    response.writeHead(200, { 'Content-Type': kind, 'Cache-Control': 'no-cache' }).end(content)
    return true
  }

  private filesOf(release: number): Record<string, string> {
    const mark = `<html data-release="${release}"`
    if (this.behind) {
      const page = built('index.html').replace('<html', mark)
      return { '/': page, '/index.html': page }
    }
    const page = `<!doctype html>${mark}><title>${release}</title>`
    const parts = Array.from({ length: 30 }, (_, part) => [`/part${part}.js`, part % 3 ? 'lasting' : `${release}`])
    return { '/': page, '/index.html': page, ...Object.fromEntries(parts) }
  }

  private worker(): string {
    const worker = built('serviceWorker.js')
    const { '/': page = '', ...files } = this.filesOf(this.release)
    if (this.behind)
      return worker
        .replace(builtNumber, `number:${this.release}`)
        .replace(/(path:`\/index\.html`,hash:`)\w+/, `$1${hashOf(page)}`)
    const list = Object.entries(files).map(([path, content]) => ({ path, hash: hashOf(content), needed: true }))
    return worker
      .replace(builtNumber, `number:${this.release}`)
      .replace(/files:\[.*?\]/s, `files:${JSON.stringify(list)}`)
  }

  private passOn(asked: IncomingMessage, response: ServerResponse): void {
    const { method, headers, url = '' } = asked
    if (!this.behind) {
      response.writeHead(404).end()
      return
    }
    const onward = request(new URL(url, this.behind), { method, headers }, reply => {
      response.writeHead(reply.statusCode ?? 502, reply.headers)
      reply.pipe(response)
    })
    onward.on('error', () => response.destroy())
    asked.pipe(onward)
  }
}
