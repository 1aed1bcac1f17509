import express, { type Express } from 'express'

export interface BackendOptions {
  /** Where accounts and progress are kept over restarts. */
  stateFolder: string
}

/** The stand-in for the real service: answers what the app asks, from a small model of its own. */
export function createBackend(_options: BackendOptions): Express {
  const app = express()
  app.disable('x-powered-by')
  return app
}
