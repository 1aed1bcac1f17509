import type { Request } from 'express'

/** Under which address the app has found this server. */
export const hostOf = (request: Request): string => `${request.protocol}://${request.host}`
