import { existsSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join, resolve } from 'node:path'
import express from 'express'
import { build, createServer as createVite } from 'vite'
import { createBackend } from '../backend/backend'
import { buildDesign } from '../design/build'

const root = resolve(import.meta.dirname, '..')

export interface ServeOptions {
  /** 0 takes any free one. */
  port: number
  stateFolder?: string
  /** Serves the sources, so that a change shows at once. */
  developing?: boolean
  /** Serves what was built before. */
  built?: boolean
}

/** The app and its stand-in backend on one port. */
export async function serve({ port, stateFolder = join(root, '.state'), developing, built }: ServeOptions) {
  await buildDesign().catch(error => {
    if (!developing) throw error
    // Whoever draws at this moment must not stop those who write code: what was built before is still there.
    console.error(error)
  })
  const server = express()
  const http = createServer(server)
  server.use(createBackend({ stateFolder }))
  const stop = developing ? await serveSources(server, http) : await serveBuilt(server, built)

  await new Promise<void>((started, failed) => {
    http.once('error', failed)
    http.listen(port, started)
  })
  return {
    address: `http://localhost:${(http.address() as AddressInfo).port}/`,
    async close() {
      await stop()
      http.closeAllConnections()
      await new Promise(done => http.close(done))
    },
  }
}

async function serveSources(server: express.Express, http: Server): Promise<() => Promise<void>> {
  const vite = await createVite({ root, server: { middlewareMode: true, hmr: { server: http } }, appType: 'spa' })
  server.use(vite.middlewares)
  return () => vite.close()
}

async function serveBuilt(server: express.Express, built = false): Promise<() => Promise<void>> {
  const folder = join(root, 'dist')
  if (!built || !existsSync(folder)) await build({ root, mode: 'standin', logLevel: 'warn' })
  server.use(
    express.static(folder, {
      setHeaders(response, path) {
        // Names in the bundle change with their content; everything else is asked about again.
        const lasting = path.includes(join('dist', 'bundle'))
        response.setHeader('Cache-Control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache')
      },
    }),
  )
  return async () => {}
}
