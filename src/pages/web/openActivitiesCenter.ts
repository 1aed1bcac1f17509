import { pushRouteByName } from '@/core/routes/mainRouter'
import { serverConfig } from '@/core/startup/serverConfig'

/**
 * Opens the campaigns, which are a web app of their own: the poster of the week, unless another of its pages is asked
 * for.
 */
export const openActivitiesCenter = (page = 'pages/poster/index?'): Promise<unknown> =>
  pushRouteByName('/activities_center', `${serverConfig.webUrl.replace(/\/$/, '')}/qyv-web/tvq/index.html#/${page}`)
