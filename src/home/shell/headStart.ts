import { array, fallback, object, parse, string } from 'valibot'
import { parseJson } from '@/core/net/parseJson'
import { untilRestedAtHome } from '@/core/routes/homes'
import { mainRouter } from '@/core/routes/mainRouter'
import { isPageLocation } from '@/core/routes/mainRoutes'
import { preloadScreen } from '@/core/routes/screenRegister'
import { decodedPictures, decodePicture } from '@/layout'
import { appSettings } from '@/platform/settings'

const keptAs = 'last_home'
const restMs = 3000

const home = fallback(object({ location: string(), pictures: array(string()) }), { location: '', pictures: [] })

/** Fetches the code and pictures of the home where the child was last, as soon as the program begins. */
export function prepareLastHome(): void {
  const { location, pictures } = parse(home, parseJson(appSettings.getText(keptAs) ?? ''))
  if (!isPageLocation(location)) return
  preloadScreen('/one_key_login')
  preloadScreen(location)
  for (const picture of pictures) void decodePicture(picture)
}

/** Remembers the first home after a start, before anything else was opened there. */
export async function rememberHome(): Promise<void> {
  await untilRestedAtHome(restMs)
  const location = mainRouter().stack.front?.content.name ?? ''
  appSettings.set(keptAs, JSON.stringify({ location, pictures: decodedPictures() }))
}
