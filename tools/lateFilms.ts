import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import express, { type RequestHandler } from 'express'

/** Lessons of the app's own come with their films. */
const filmed = /^\/assets\/.*(\/lessons\/|\.mp4$)/

/** Who asks for a film that is still being made waits for it. */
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
