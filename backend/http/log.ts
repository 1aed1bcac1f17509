import type { NextFunction, Request, Response } from 'express'

/** One line for each answered request: what, who, how long, and why not. No field and no token is ever written. */
export function logRequests(log: (line: string) => void) {
  return (request: Request, response: Response, next: NextFunction): void => {
    const started = performance.now()
    const path = request.originalUrl.split('?')[0] ?? ''
    response.on('close', () => {
      const { status, who = '', note = '' } = response.locals as { status?: number; who?: string; note?: string }
      const took = `${Math.round(performance.now() - started)} ms`.padStart(7)
      const code = response.writableFinished ? `${response.statusCode}` : 'cut'
      const problem = status ? `  refused: ${note}` : note && `  ${note}`
      log(`${code} ${took}  ${request.method.padEnd(4)} ${path}${who && `  child ${who}`}${problem}`)
    })
    next()
  }
}
