import type { Server } from 'node:http'
import { join, sep } from 'node:path'
import express, { type Express } from 'express'
import { createServer as createVite } from 'vite'
import { createBackend } from '../backend/backend'
import { buildDesignApart } from '../design/build'
import { lateFilms } from './lateFilms'

const nothing = () => {}

/**
 * A service worker that removes itself. Without it, a browser that has opened the built app at this address would go on
 * showing that.
 */
const farewell = `
addEventListener('install', () => skipWaiting())
addEventListener('activate', async () => {
  await registration.unregister()
  for (const page of await clients.matchAll()) page.navigate(page.url)
})`

/**
 * Serves the app and its backend from their sources. Every change shows at once, whether it is in the app, a layout, a
 * picture or an endpoint. Where something can't be built, the page shows the error, and the last good state goes on.
 */
export async function serveSources(root: string, server: Express, http: Server, stateFolder: string) {
  let failure: unknown
  const tellFailure = () => {
    if (failure instanceof Error)
      vite.ws.send({ type: 'error', err: { message: failure.message, stack: `${failure.stack}` } })
  }
  const failed = (error: unknown) => {
    failure = error
    console.error(error instanceof Error ? error.stack : error)
    tellFailure()
  }

  let begun = false
  let waiting = false
  const renew = async () => {
    // One save may change several files.
    await new Promise(done => setTimeout(done, 40))
    waiting = false
    // The films and the design are written to the same files.
    await films
    await (await vite.ssrLoadModule('/design/build.ts')).buildDesign()
    backend = (await vite.ssrLoadModule('/backend/backend.ts')).createBackend({ stateFolder, backstage: true })
    failure = undefined
    vite.ws.send({ type: 'full-reload' })
  }
  const changed = (path: string) => {
    if (!['design', 'backend'].some(folder => path.startsWith(join(root, folder) + sep))) return
    const { moduleGraph } = vite.environments.ssr
    if (moduleGraph.getModulesByFile(path)) moduleGraph.onFileChange(path)
    // Any module may have read a file that isn't one itself.
    else moduleGraph.invalidateAll()
    if (!waiting) upToDate = upToDate.then(renew).catch(failed)
    waiting = true
  }

  const vite = await createVite({
    root,
    appType: 'spa',
    server: {
      middlewareMode: true,
      hmr: { server: http },
      watch: { ignored: ['.cache', '.state', 'dist', 'public', 'shots'].map(folder => join(root, folder, '**')) },
    },
    plugins: [
      {
        name: 'design and backend',
        // This is called again when the server restarts because its settings have changed.
        configureServer({ watcher, ws }) {
          watcher.on('all', (_event, path) => changed(path))
          ws.on('connection', tellFailure)
          // A build that was running then has been cut off.
          if (begun) upToDate = upToDate.then(renew).catch(failed)
        },
      },
    ],
  })
  begun = true
  let backend = createBackend({ stateFolder, backstage: true })
  const drawn = buildDesignApart()
  const films = drawn.then(makeFilms => makeFilms()).catch(failed)
  // A failure is reported by `films`.
  let upToDate = drawn.then(nothing, nothing)

  server.get('/serviceWorker.js', (_request, response) => void response.type('js').send(farewell))
  server.use((_request, _response, next) => void upToDate.then(() => next()))
  server.use((request, response, next) => backend(request, response, next))
  // This comes before the server of the sources, which notices new files there late.
  server.use(express.static(join(root, 'public')), lateFilms(root, films))
  server.use(vite.middlewares)
  return () => vite.close()
}
