import { serve } from './serve'

/**
 * npm start       builds the app first, as the journeys test it
 * npm run dev     serves the sources; a change shows at once
 */
const { address } = await serve({
  port: Number(process.env.PORT ?? 5173),
  stateFolder: process.env.STATE,
  developing: process.argv.includes('--dev'),
})
console.info(`The app is at ${address}`)
