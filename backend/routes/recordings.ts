import { type Request, type Response, Router } from 'express'
import { instance, object, optional, safeParse, string } from 'valibot'
import { readBody } from '../http/body'
import { type Endpoints, forChild } from '../http/endpoint'
import { text, whole } from '../http/fields'
import type { Recordings } from '../model/Recordings'

export const recordings: Endpoints = {
  'GET|POST /v1/qiniu/mp3UpToken': forChild(
    { lessonId: optional(whole), key: text, score: optional(whole), text: optional(text) },
    (child, { key }, services) => ({ token: services.recordings.expect(child.id, key) }),
  ),
}

const upload = object({ token: string(), key: string(), file: instance(File) })

/** The storage belongs to somebody else: it knows tokens, not children. */
export function storage(kept: Recordings): Router {
  const router = Router()
  router.post('/', readBody, async (request: Request, response: Response) => {
    const given = safeParse(upload, request.body)
    const taken =
      given.success &&
      kept.take(given.output.token, given.output.key, new Uint8Array(await given.output.file.arrayBuffer()))
    if (taken) response.json({ key: given.output.key })
    else response.status(401).json({ error: 'bad token' })
  })
  return router
}
