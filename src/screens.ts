import { registerScreens } from '@/core/routes/screenRegister'
import { screens as account } from './account/screens'
import { screens as catalogue } from './catalogue/screens'
import { screens as classic } from './classic/screens'
import { screens as games } from './games/screens'
import { screens as home } from './home/screens'
import { screens as layout } from './layout/screens'
import { screens as lesson } from './lesson/screens'
import { screens as media } from './media/screens'
import { screens as pages } from './pages/screens'
import { screens as reading } from './reading/screens'
import { screens as social } from './social/screens'
import { screens as store } from './store/screens'
import { screens as ui } from './ui/screens'
import { screens as words } from './words/screens'

registerScreens({
  '/kiv': () => import('@/core/routes/KivHostPage'),
  ...account,
  ...catalogue,
  ...classic,
  ...games,
  ...home,
  ...layout,
  ...lesson,
  ...media,
  ...pages,
  ...reading,
  ...social,
  ...store,
  ...ui,
  ...words,
})
