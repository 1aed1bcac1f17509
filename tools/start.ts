import { noteDevelopmentServer } from './developmentServer'
import { serve } from './serve'

/**
 * npm start       builds the app first, as the journeys test it
 * npm run dev     serves the sources; a change shows at once
 */
const developing = process.argv.includes('--dev')
const { address } = await serve({
  port: process.env.PORT ? Number(process.env.PORT) : undefined,
  stateFolder: process.env.STATE,
  developing,
  atOnce: true,
})
if (developing) await noteDevelopmentServer(address)
console.info(`The app is at ${address}`)
