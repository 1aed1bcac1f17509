import type { Request } from 'express'

/** The address under which the app has reached this server. */
export const hostOf = (request: Request): string => `${request.protocol}://${request.host}`
