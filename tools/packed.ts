import { readFile, stat } from 'node:fs/promises'
import { join, posix } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import type { RequestHandler } from 'express'

const pack = promisify(gzip)
const worthIt = /^\/(bundle|assets)\/.*\.(js|css|json|atlas|wasm)$/

/**
 * Serves texts such as scripts and layouts compressed to a third of their size, as web servers do: on a slow line they
 * are most of a first start.
 */
export function packed(folder: string): RequestHandler {
  const made = new Map<string, Promise<Buffer>>()
  const contentOf = async (path: string) => {
    const file = join(folder, path)
    const name = `${path} ${(await stat(file)).mtimeMs}`
    const content = made.get(name) ?? readFile(file).then(content => pack(content))
    made.set(name, content)
    return content
  }
  return async (request, response, next) => {
    const path = posix.normalize(request.path)
    if (!worthIt.test(path) || !request.acceptsEncodings('gzip')) return next()
    const content = await contentOf(path).catch(() => undefined)
    if (!content) return next()
    response.set({ 'Content-Encoding': 'gzip', Vary: 'Accept-Encoding', 'Cache-Control': cacheControl(path) })
    response.type(path.slice(path.lastIndexOf('.'))).send(content)
  }
}

/** The caching of a file: names in the bundle change with their content; every other file is asked about again. */
export const cacheControl = (path: string) =>
  /[\\/]bundle[\\/]/.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache'
