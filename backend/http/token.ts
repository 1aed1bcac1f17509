import type { Request } from 'express'

/** The access token that a request came with. */
export function tokenOf(request: Request): string | undefined {
  return /^bearer (.+)$/i.exec(request.get('Authorization') ?? '')?.[1]
}
