import { addressOnHost } from '@/core/startup/serverConfig'
import type { Campaign } from './visitorsApi'

/** A campaign's poster. */
interface CampaignPopupEntry {
  picture: string
  link: string
  kind: number
  /** The name under which the device notes that the campaign was shown. */
  event: string
  button: string
}

/** The position that the server gives to campaigns of the home pages. */
const homePosition = 7

/** The campaigns that haven't ended yet, in the server's order. */
export function openCampaigns(campaigns: readonly Campaign[], now: number): CampaignPopupEntry[] {
  return campaigns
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
/** How long each kind of campaign pauses after it was shown: some a week, some not at all, all others a day. */
const pauses: Readonly<Record<number, number>> = { 1: 7 * day, 4: 7 * day, 3: 0, 11: 0 }

export const isDue = (kind: number, shownAt: number, now: number) => now - shownAt > (pauses[kind] ?? day)

/** True for a link to a person in the chat app: all who help have their addresses there. */
export const leadsToChat = (link: string, service: string): boolean =>
  URL.canParse(service) && URL.canParse(link) && new URL(link).host === new URL(service).host

/** True for a link that leads somewhere; shorter ones are placeholders. */
export const leadsOn = (link: string) => link.length > 3
