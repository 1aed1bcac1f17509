import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { LocalServer } from './LocalServer'

/** A resource host for one journey, which counts the requests for files. */
export class ResourceHost extends LocalServer {
  /** True where the host sends half of each file, and then waits for `breakOff`. */
  isWeak = false
  /** True where the host doesn't answer when the app looks for the nearest one, so that the others are asked first. */
  isLast = false
  readonly asked: string[] = []
  /** From which byte on files were asked for whose beginning was on the device. */
  readonly continued: number[] = []
  private readonly version: Record<string, number> = {}
  private readonly contents = new Map<string, Buffer>()
  private readonly halfway: ServerResponse[] = []
  private wasAsked: (name: string) => void = () => {}

  protected answer(request: IncomingMessage, response: ServerResponse): void {
    const name = decodeURIComponent(request.url?.slice(1) ?? '')
    response.setHeader('Access-Control-Allow-Origin', '*')
    response.setHeader('Access-Control-Allow-Headers', '*')
    if (request.method !== 'GET') {
      if (this.isLast && request.method === 'HEAD') response.destroy()
      else response.end()
      return
    }
    this.asked.push(name)
    this.wasAsked(name)
    const content = this.content(name)
    const from = Number(/bytes=(\d+)-/.exec(request.headers.range ?? '')?.[1] ?? 0)
    if (from) {
      this.continued.push(from)
      response.writeHead(206, { 'Content-Range': `bytes ${from}-${content.length - 1}/${content.length}` })
    } else {
      response.setHeader('Content-Length', content.length)
    }
    if (!this.isWeak) {
      response.end(content.subarray(from))
      return
    }
    response.write(content.subarray(0, content.length / 2))
    this.halfway.push(response)
  }

  /** Resolves when this file is asked for. */
  whenAsked(file: string): Promise<void> {
    return new Promise(resolve => {
      this.wasAsked = name => {
        if (name === file) resolve()
      }
    })
  }

  breakOff(): void {
    for (const response of this.halfway.splice(0)) response.destroy()
  }

  change(name: string): void {
    this.version[name] = (this.version[name] ?? 0) + 1
  }

  /** A lesson as the server lists it. */
  lesson(id: number, files: number) {
    const resourceList = Array.from({ length: files }, (_, index) => {
      const fileUrl = `lessons/${id}/file ${index}.webp`
      const fileHash = this.hashOf(fileUrl, 'md5')
      return { id: index, fileName: `file ${index}.webp`, fileUrl, fileHash, resVersion: 1 }
    })
    return { lessonId: id, lessonStages: [{ id: 1, stage: 1 }], resourceList }
  }

  hashOf(name: string, kind: 'md5' | 'sha256'): string {
    return createHash(kind).update(this.content(name)).digest('hex')
  }

  private content(name: string): Buffer {
    const key = `${name} ${this.version[name] ?? 0}`
    const seed = createHash('sha256').update(key).digest()
    const content = this.contents.get(key) ?? Buffer.alloc(5_000 + seed.readUInt16LE(), seed)
    this.contents.set(key, content)
    return content
  }
}
