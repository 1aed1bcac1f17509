import { pushRouteByName } from '@/core/routes/mainRouter'
import { serverConfig } from '@/core/startup/serverConfig'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'

/** Campaigns are a web app of their own: the poster of the week, unless another of its pages is asked for. */
export const openActivitiesCenter = (page = 'pages/poster/index?'): Promise<unknown> =>
  pushRouteByName('/activities_center', `${serverConfig.webUrl.replace(/\/$/, '')}/qyv-web/tvq/index.html#/${page}`)

export const openStudyNotes = (): void => runIfPhoneBound(() => pushRouteByName('/studyNotes'))

/** Books to read, or songs to hear. */
export const openFmPage = (category: 'library' | 'music'): Promise<unknown> => pushRouteByName('/mine_page', category)
