import { safeParse } from 'valibot'
import { addressOnHost } from '@/core/startup/serverConfig'
import { campaign } from './visitorsApi'

/** A poster that invites to something. */
export interface CampaignPopupEntry {
  picture: string
  link: string
  kind: number
  /** What it is remembered by. */
  event: string
  button: string
}

/** Campaigns of the home pages have this place. */
const homePosition = 7

/** Those that are still on, in the server's order. */
export function openCampaigns(listed: unknown[], now: number): CampaignPopupEntry[] {
  return listed
    .flatMap(one => {
      const read = safeParse(campaign, one)
      return read.success ? [read.output] : []
    })
    .filter(({ position, endDate, expireDate }) => position === homePosition && (endDate ?? expireDate ?? now) >= now)
    .map(({ topUpImg, linkUrl, showType, event, btnText }) => ({
      picture: addressOnHost(topUpImg),
      link: linkUrl ?? '',
      kind: Number(showType),
      event: event || topUpImg,
      button: btnText ?? '确定',
    }))
}

const day = 24 * 60 * 60 * 1000
/** Some come once a week, some each time; all others once a day. */
const pauses: Readonly<Record<number, number>> = { 1: 7 * day, 4: 7 * day, 3: 0, 11: 0 }

export const isDue = (kind: number, shownAt: number, now: number) => now - shownAt > (pauses[kind] ?? day)

/** To a person in the chat app, where all that help have their addresses. */
export const leadsToChat = (link: string, service: string): boolean =>
  URL.canParse(service) && URL.canParse(link) && new URL(link).host === new URL(service).host

/** Shorter ones lead nowhere. */
export const leadsOn = (link: string) => link.length > 3
