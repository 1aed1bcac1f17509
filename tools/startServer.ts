import { noteDevelopmentServer } from './developmentServer'
import { serve } from './serve'

/**
 * npm start       builds the app first, as the journeys test it
 * npm run dev     serves the sources; a change shows at once
 *
 * Whoever only tries the app has no use for the backstage requests: npm start -- --backstage
 */
const developing = process.argv.includes('--dev')
const { address } = await serve({
  port: process.env.PORT ? Number(process.env.PORT) : undefined,
  stateFolder: process.env.STATE,
  developing,
  atOnce: true,
  backstage: developing || process.argv.includes('--backstage'),
})
if (developing) await noteDevelopmentServer(address)
console.info(`The app is at ${address}`)
