import type { InferOutput } from 'valibot'
import { api } from '@/core/net/api'
import { serverConfig } from '@/core/startup/serverConfig'
import { print } from '@/platform/log'
import { type campaign, fetchActivityPopups, fetchOnlineQyvMax } from './homeApi'

/** A picture that invites to a campaign. */
export interface CampaignPopupEntry {
  image: string
  link?: string
  kind: string
  event?: string
  button: string
}

/** Campaigns of the home pages have this place. */
const homePosition = 7

/** Those that are still on, in the server's order. */
export function campaignEntries(
  campaigns: InferOutput<typeof campaign>[],
  serverTime: number,
  host: string,
): CampaignPopupEntry[] {
  return campaigns
    .filter(({ position, endDate, expireDate }) => {
      const closes = endDate ?? expireDate
      return position === homePosition && (closes == null || closes >= serverTime)
    })
    .map(({ topUpImg, linkUrl, showType, event, btnText }) => ({
      image: host + (topUpImg ?? ''),
      link: linkUrl ?? undefined,
      kind: `${showType ?? 0}`,
      event: event ?? undefined,
      button: btnText ?? '确定',
    }))
}

/** Hands the campaigns on; nothing while a shop checks the app, or where the server gives no list. */
export async function fetchHomeActivities(show: (queue: CampaignPopupEntry[]) => void): Promise<void> {
  if (serverConfig.reviewMode) return
  const reply = await fetchOnlineQyvMax()
  const campaigns = reply?.result?.activityList
  if (campaigns) show(campaignEntries(campaigns, api.serverTime, serverConfig.resourceSourceUrl))
}

/** A page of the campaigns, which are a web app of their own. */
export function campaignPage(page: string): string {
  return `${serverConfig.webUrl.replace(/\/$/, '')}/qyv-web/tvq/index.html#/${page}`
}

let activityPopupShown = false

/** Once in a run: `show` is given what the server wants to say, and calls `next` when it is closed. */
export async function showActivityPopupStep(
  show: (popups: unknown[], next: () => void) => void,
  next: () => void,
): Promise<boolean> {
  const reply = activityPopupShown ? undefined : await fetchActivityPopups()
  const popups = reply?.result ?? []
  if (!popups.length) {
    next()
    return false
  }
  activityPopupShown = true
  print(`popup event === ${JSON.stringify(popups)}`)
  show(popups, next)
  return true
}
