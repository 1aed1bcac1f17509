import { type Request, type Response, Router } from 'express'
import { callerOf, doneFor } from '../http/callerOf'
import type { Resources } from '../resources/Resources'

/** Serves the files of a resource host, to pages of any origin, whole or in parts. */
export function resourceHosts(resources: Resources, log: (line: string) => void): Router {
  const router = Router()
  router.use(async (request: Request, response: Response) => {
    response.set({
      'Access-Control-Allow-Origin': '*',
      'Access-Control-Allow-Headers': '*',
      'Access-Control-Expose-Headers': 'Content-Length, Content-Range, ETag',
      'Cross-Origin-Resource-Policy': 'cross-origin',
    })
    if (request.method === 'OPTIONS') {
      response.status(204).end()
      return
    }
    // Some addresses have one slash too many, because of how the app puts them together.
    const path = decodeURIComponent(request.path).replaceAll(/\/+/g, '/').replace(/^\//, '')
    const name = await doneFor.run(callerOf(request), () => resources.find(path))
    if (name) {
      response.sendFile(name, { root: resources.folder, cacheControl: false, headers: { 'Cache-Control': 'no-cache' } })
    } else {
      log(`404  no resource at ${path}`)
      response.status(404).end()
    }
  })
  return router
}
