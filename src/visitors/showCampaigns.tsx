import { buildSettings } from '@/core/buildSettings'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { childSettings } from '@/core/user/childSettings'
import { childState } from '@/core/user/childState'
import { openWeChatCustomerService } from '@/social'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { isDue, leadsOn, leadsToChat, openCampaigns } from './campaignRules'
import type { Rest } from './Rest'
import { canBeDrawn, Poster, showVisitor } from './showVisitor'
import { fetchOnlineQyvMax } from './visitorsApi'

/** The holidays' campaign: once a child has seen it, no other one comes until the next sign-in. */
const holidays = 'QYV_HANJIA_TOPUP_20242025'

class SeenCampaigns {
  holidayCampaignShown = false
}
const seenCampaigns = childState(SeenCampaigns)

/** Shows the current campaigns, one poster after the other. */
export async function showCampaigns(rest: Rest): Promise<void> {
  if (seenCampaigns.holidayCampaignShown) return
  const reply = await fetchOnlineQyvMax()
  const campaigns = openCampaigns(reply?.result?.activityList ?? [], api.serverTime)
  for (const { picture, link, kind, event, button } of campaigns) {
    const setting = `campaign ${event}`
    if (!isDue(kind, childSettings.getNumber(setting) ?? 0, api.serverTime) || !(await canBeDrawn(picture))) continue
    const isAccepted = await showVisitor(rest, answer => {
      childSettings.set(setting, api.serverTime)
      seenCampaigns.holidayCampaignShown ||= event.includes(holidays)
      const tapped = () => (leadsOn(link) ? answer('accepted') : trackAnalyticsEvent('kiv_homepage_Share_Reminder'))
      return <Poster picture={picture} button={button} answer={answer} onPicture={tapped} />
    })
    trackAnalyticsEvent(isAccepted ? 'kiv_homepage_Share_Reminder' : 'kiv_homepage_Share_Reminder_closed')
    if (!isAccepted) continue
    if (!leadsOn(link)) return
    if (leadsToChat(link, buildSettings.customerServiceAddress)) void openWeChatCustomerService(link)
    else runIfPhoneBound(() => pushRouteByName('/activities_center', link))
  }
}
