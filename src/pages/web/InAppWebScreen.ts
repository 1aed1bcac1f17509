/*
 * Joins the state of an in-app web page to the screen shared by embedded pages.
 */
import { screen } from '@/core/screens/screen'
import { EmbeddedWebScreen } from './EmbeddedWebScreen'
import { InAppWebPage } from './InAppWebPage'

export default screen(InAppWebPage, EmbeddedWebScreen)
