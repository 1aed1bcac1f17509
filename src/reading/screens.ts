import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

const park = () => import('./park/ParkScreen')
const library = () => import('./library/LibraryScreen')

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/Listen_Park': park,
  [legacyScreen('/audioPlayPage')]: park,
  '/mine_page': library,
  [legacyScreen('/minePage')]: library,
  [legacyScreen('/bookContentPage')]: () => import('./book/BookScreen'),
}
