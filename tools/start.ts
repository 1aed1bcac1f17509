import { existsSync } from 'node:fs'
import { createServer } from 'node:http'
import { join, resolve } from 'node:path'
import express from 'express'
import { build, createServer as createVite } from 'vite'
import { createBackend } from '../backend/backend'
import { buildDesign } from '../design/build'

/**
 * The app and its stand-in backend on one port.
 *   npm start       builds the app first, as the journeys test it
 *   npm run dev     serves the sources; a change shows at once
 */
const developing = process.argv.includes('--dev')
const port = Number(process.env.PORT ?? 5173)
const root = resolve(import.meta.dirname, '..')

await buildDesign()

const server = express()
const http = createServer(server)
server.use(createBackend({ stateFolder: process.env.STATE ?? join(root, '.state') }))

if (developing) {
  const vite = await createVite({ root, server: { middlewareMode: true, hmr: { server: http } }, appType: 'spa' })
  server.use(vite.middlewares)
} else {
  if (!process.env.BUILT || !existsSync(join(root, 'dist')))
    await build({ root, mode: 'standin', logLevel: 'warn', build: { emptyOutDir: true } })
  server.use(
    express.static(join(root, 'dist'), {
      setHeaders: (response, path) => {
        const named = path.includes('/dist/bundle/')
        response.setHeader('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache')
      },
    }),
  )
}

http.listen(port, () => console.info(`The app is at http://localhost:${(http.address() as { port: number }).port}/`))
