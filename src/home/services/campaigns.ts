import { serverConfig } from '@/core/startup/serverConfig'

/** A page of the campaigns, which are a web app of their own. */
export function campaignPage(page: string): string {
  return `${serverConfig.webUrl.replace(/\/$/, '')}/qyv-web/tvq/index.html#/${page}`
}
