import { screen } from '@/core/screens/screen'
import { FramedPageView } from './FramedPageView'
import { WebPage } from './WebPage'

export default screen(WebPage, FramedPageView)
