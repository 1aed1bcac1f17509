import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join, resolve } from 'node:path'
import express from 'express'
import { buildDesignApart } from '../design/build'
import { lateFilms } from './lateFilms'
import { cacheControl, packed } from './packed'

const root = resolve(import.meta.dirname, '..')

interface ServeOptions {
  /** The port; 0 takes any free one. Without it, the usual one is used, or a free one where that is taken. */
  port?: number
  stateFolder?: string
  /** Serves the sources, so that a change shows at once. */
  developing?: boolean
  /** Starts before all films are made, which takes long the first time. A request for a film waits. */
  atOnce?: boolean
  /** Serves the last build, without building the app anew. */
  built?: boolean
  /** Logs no requests. */
  silent?: boolean
  /** False: nobody signs in without a code, also not from this machine. */
  backstage?: boolean
}

/** The app and its stand-in backend on one port. */
export async function serve({ port, stateFolder = join(root, '.state'), developing, ...options }: ServeOptions) {
  const server = express()
  const http = createServer(server)
  const stop = developing
    ? await (await import('./serveSources')).serveSources(root, server, http, stateFolder)
    : await serveBuilt(server, stateFolder, options)

  const listen = (port: number) =>
    new Promise<void>((started, failed) => {
      http.once('error', failed)
      http.listen(port, started)
    })
  await (port === undefined ? listen(5173).catch(() => listen(0)) : listen(port))
  return {
    address: `http://localhost:${(http.address() as AddressInfo).port}/`,
    async close() {
      await stop()
      http.closeAllConnections()
      await new Promise(done => http.close(done))
    },
  }
}

async function serveBuilt(
  server: express.Express,
  stateFolder: string,
  { atOnce, built, silent, backstage = true }: ServeOptions,
): Promise<() => Promise<void>> {
  const makeFilms = await buildDesignApart()
  if (!atOnce) await makeFilms()
  const folder = join(root, 'dist')
  if (!built || !existsSync(folder)) {
    console.info('Building the app')
    // A process of its own gives its memory back, which the films need next.
    const bundler = join(root, 'node_modules/vite/bin/vite.js')
    const args = [bundler, 'build', '--mode', 'standin', '--logLevel', 'warn']
    execFileSync(process.execPath, args, { cwd: root, stdio: 'inherit' })
  }
  // The backend takes hundreds of megabytes, which drawing and building need before.
  const { createBackend } = await import('../backend/backend')
  const films = atOnce ? makeFilms().catch(console.error) : Promise.resolve()
  server.use(createBackend({ stateFolder, backstage, busy: films, log: silent ? () => {} : undefined }))
  server.use(packed(folder))
  server.use(
    express.static(folder, {
      setHeaders(response, path) {
        response.setHeader('Cache-Control', cacheControl(path))
      },
    }),
  )
  server.use(lateFilms(root, films))
  return async () => {}
}
