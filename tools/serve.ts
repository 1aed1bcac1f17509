import { existsSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join, resolve } from 'node:path'
import express from 'express'
import { build } from 'vite'
import { createBackend } from '../backend/backend'
import { buildDesignApart } from '../design/build'
import { lateFilms } from './lateFilms'
import { cacheControl, packed } from './packed'
import { serveSources } from './serveSources'

const root = resolve(import.meta.dirname, '..')

export interface ServeOptions {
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
    ? await serveSources(root, server, http, stateFolder)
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
  const { films } = await buildDesignApart()
  if (!atOnce) await films
  const lateOnes = films.catch(error => console.error(error))
  const folder = join(root, 'dist')
  if (!built || !existsSync(folder)) {
    console.info('Building the app')
    await build({ root, mode: 'standin', logLevel: 'warn' })
  }
  server.use(createBackend({ stateFolder, backstage, log: silent ? () => {} : undefined }))
  server.use(packed(folder))
  server.use(
    express.static(folder, {
      setHeaders(response, path) {
        response.setHeader('Cache-Control', cacheControl(path))
      },
    }),
  )
  server.use(lateFilms(root, lateOnes))
  return async () => {}
}
