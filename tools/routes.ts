import { legacyRoutes } from '../src/core/routes/legacyRoutes'
import { mainRoutes } from '../src/core/routes/mainRoutes'
import { hasScreen, legacyScreen } from '../src/core/routes/screenRegister'
import '../src/screens'

/** Every location of the app; a dot marks those whose screen is still the plain page. */
const line = (path: string, shows: string, drawn: boolean) =>
  console.info(`${drawn ? ' ' : '·'} ${path.padEnd(28)} ${shows}`)

for (const { path, shows, redirect } of mainRoutes) line(path, shows, Boolean(redirect) || hasScreen(path))
console.info('\nInside /kiv:')
for (const { path, shows, sameAs } of legacyRoutes) line(path, shows, hasScreen(legacyScreen(sameAs ?? path)))
