/*
 * Gives a child tokens for uploading readings, lists what was read of a picture book, and stores
 * and serves the audio. The endpoints know the child, whereas the storage router sees a token and
 * a key; the shared `Recordings` object joins the two sides. A reading therefore takes two
 * requests: one that notes its score and answers with a token, and an upload that brings this
 * token back.
 */
import { resolve } from 'node:path'
import { type Request, type Response, Router } from 'express'
import { instance, maxLength, object, optional, pipe, safeParse, string } from 'valibot'
import { readBody } from '../http/body'
import { type Endpoints, forChild } from '../http/endpoint'
import { amount, text, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import type { Recordings } from '../model/Recordings'
import { bookById } from '../resources/pictureBooks'

/** The most recordings that are kept of one book, more than any book has pages. */
const mostOfOneBook = 100

export const recordings: Endpoints = {
  'GET|POST /v1/qiniu/mp3UpToken': forChild(
    { lessonId: optional(whole), key: pipe(text, maxLength(500)), score: optional(amount), text: optional(text) },
    (child, { key, lessonId, score }, services) => {
      // This counts requests for a token, so a reading is counted before its file arrives.
      child.readings++
      const isOfBook = key.includes(`_${lessonId}_200_`)
      if (isOfBook && lessonId && bookById(lessonId)) {
        // A key that is read again keeps its place and gets the new score. The keys contain
        // underscores, so none is sorted as a number and the order is that of insertion. Cutting
        // from the front then drops the oldest: with 100 keys kept, a 101st pushes out the first.
        const voices = { ...child.bookVoices[lessonId], [key]: score ?? 0 }
        const newest = Object.entries(voices).slice(-mostOfOneBook)
        child.bookVoices[lessonId] = Object.fromEntries(newest)
      }
      return { token: services.recordings.expect(child.id, key) }
    },
  ),

  /** What the child has read aloud of a picture book, with a link to each recording. */
  'GET /v1/lessonMp3/getBookMp3List': forChild(
    { pictureBookId: whole },
    (child, { pictureBookId }, services, request) =>
      Object.entries(child.bookVoices[pictureBookId] ?? {}).flatMap(([key, score]) => {
        const token = services.recordings.lend(child.id, key)
        const mp3Url = `${hostOf(request)}/storage/${token}`
        // The score was noted before the upload, so there may be no recording to lend; such an
        // entry is left out.
        return token ? [{ key: key.split('/').at(-1), score, mp3Url }] : []
      }),
  ),
}

const upload = object({ token: string(), key: string(), file: instance(File) })

/** The storage for recordings, as an outside service would offer it: it knows tokens, not children. */
export function storage(kept: Recordings): Router {
  const router = Router()
  router.post('/', readBody, async (request: Request, response: Response) => {
    const fields = safeParse(upload, request.body)
    // The file is read into memory after the fields have proved valid; otherwise `taken` is false
    // and nothing reaches `take`.
    const taken =
      fields.success &&
      kept.take(fields.output.token, fields.output.key, new Uint8Array(await fields.output.file.arrayBuffer()))
    if (taken) response.json({ key: fields.output.key })
    else response.status(401).json({ error: 'bad token' })
  })
  router.get('/:token', (request, response) => {
    const file = kept.find(request.params.token)
    // `sendFile` needs an absolute path when it gets no root. Without `dotfiles`, Express would
    // answer 404 for a path with a dot folder anywhere in it.
    if (file) response.type('mp3').sendFile(resolve(file), { dotfiles: 'allow' })
    else response.status(404).end()
  })
  return router
}
