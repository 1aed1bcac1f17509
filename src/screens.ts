/*
 * Joins the screen tables of the rooms into one and registers it as soon as this module is loaded.
 * The tables hold functions that import, so this doesn't load the screens themselves.
 */
import { registerScreens } from '@/core/routes/screenRegister'
import { screens as account } from './account/screens'
import { screens as adventure } from './adventure/screens'
import { screens as challenge } from './challenge/screens'
import { screens as games } from './games/screens'
import { screens as home } from './home/screens'
import { screens as layout } from './layout/screens'
import { screens as lesson } from './lesson/screens'
import { screens as media } from './media/screens'
import { screens as notes } from './notes/screens'
import { screens as pages } from './pages/screens'
import { screens as plan } from './plan/screens'
import { screens as reading } from './reading/screens'
import { screens as social } from './social/screens'
import { screens as store } from './store/screens'
import { screens as textbook } from './textbook/screens'
import { screens as ui } from './ui/screens'
import { screens as words } from './words/screens'

// Later entries win: if two tables name the same location, the one spread further down decides
// which screen opens, so the order matters for such a pair.
registerScreens({
  '/kiv': () => import('@/core/routes/KivHostPage'),
  ...account,
  ...adventure,
  ...challenge,
  ...games,
  ...home,
  ...layout,
  ...lesson,
  ...media,
  ...notes,
  ...pages,
  ...plan,
  ...reading,
  ...social,
  ...store,
  ...textbook,
  ...ui,
  ...words,
})
