import express, { type NextFunction, type Response as Reply, type Request } from 'express'

/** The most parts that a form may have. Reading each one blocks the server, and no form of the app has half as many. */
const mostParts = 100

/**
 * Reads the bodies of requests. Multipart forms are read by Node's own parser; their files lie among the fields as
 * `File`. Only photos are large; everything else that the app sends is a tenth of its limit.
 */
export const readBody = [
  express.urlencoded({ extended: true, limit: '200kb', parameterLimit: 5000 }),
  express.json({ limit: '200kb', strict: false }),
  express.raw({ type: 'multipart/form-data', limit: '20mb' }),
  async (request: Request, _reply: Reply, next: NextFunction): Promise<void> => {
    if (Buffer.isBuffer(request.body)) {
      if (request.body.toString('latin1').split('form-data', mostParts).length === mostParts)
        throw Object.assign(new Error('a form of too many parts'), { status: 400 })
      const headers = { 'content-type': request.get('content-type') ?? '' }
      request.body = Object.fromEntries(await new Response(new Uint8Array(request.body), { headers }).formData())
    }
    next()
  },
]

export function parametersOf(request: Request): unknown {
  return request.method === 'GET' ? request.query : request.body
}
