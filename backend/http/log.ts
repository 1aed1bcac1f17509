import type { NextFunction, Request, Response } from 'express'

/** Logs one line for each request: its result, who asked, and why it failed. No field and no token is ever written. */
export function logRequests(log: (line: string) => void) {
  return (request: Request, response: Response, next: NextFunction): void => {
    const started = performance.now()
    const path = request.originalUrl.split('?')[0]
    response.on('close', () => {
      const { child, note } = response.locals
      const outcome = response.writableFinished ? response.statusCode : 'cut'
      const took = `${Math.round(performance.now() - started)} ms`.padStart(7)
      const about = [child && `child ${child}`, note].filter(Boolean).join(': ')
      log(`${outcome} ${took}  ${request.method.padEnd(4)} ${path}  ${about}`.trimEnd())
    })
    next()
  }
}
