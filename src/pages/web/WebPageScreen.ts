/*
 * Pairs the web page's state with the view that draws it.
 */
import { screen } from '@/core/screens/screen'
import { EmbeddedWebScreen } from './FramedPageView'
import { InAppWebPage } from './WebPage'

export default screen(InAppWebPage, EmbeddedWebScreen)
