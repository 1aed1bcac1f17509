import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import express, { type RequestHandler } from 'express'

/** Requests for films, and for the lessons that come with the app, whose files are made along with them. */
const filmed = /^\/assets\/.*(\/lessons\/|\.mp4$)/

/** Answers a request for a film that is still being made when it is ready. */
export function lateFilms(root: string, films: Promise<void>): RequestHandler {
  const folder = join(root, 'public')
  const files = express.static(folder)
  let areMade = false
  void films.then(() => {
    areMade = true
  })
  return async (request, response, next) => {
    if (!filmed.test(request.path)) return next()
    while (!areMade && !existsSync(join(folder, request.path))) await pause(300)
    files(request, response, next)
  }
}
