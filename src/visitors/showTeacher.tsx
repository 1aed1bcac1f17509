import { useState } from 'react'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'
import { isGuestUser, UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { familyTeacher, loadCustomerServiceInfo } from '@/social'
import { cameToday, noteVisit } from './oncePerDay'
import type { Rest } from './Rest'
import { type Answer, canBeDrawn, Poster, PosterPicture, showVisitor } from './showVisitor'

/** The hours after which a child counts as experienced. */
const experiencedHours = 150

/** On a learning tablet the family's teacher introduces herself, once a day until she has been added. */
export async function showFirstBanner(rest: Rest): Promise<void> {
  const { isLearningDevice: isXueXiJi } = serverConfig
  const key = 'unfinished-time-showAddTeachQRCode'
  const hours = UserAccount.instance.info?.onlineHour ?? 0
  if (!isXueXiJi || hours >= experiencedHours || cameToday(key) || !(await hasTeacherToAdd())) return
  if (!(await canBeDrawn(familyTeacher.code))) return
  const about = { userID: AppState.instance.userId, isXueXiJi }
  const isAccepted = await showVisitor(rest, answer => {
    trackAnalyticsEvent('first_banner', about)
    noteVisit(key)
    return (
      <LayoutScreen
        layout="firstBanner"
        fit="fitHeight"
        nodes={{ code: () => <PosterPicture address={familyTeacher.code} /> }}
        taps={{ accept: () => answer('accepted'), btn_tcgb: () => answer() }}
      />
    )
  })
  if (isAccepted) trackAnalyticsEvent('first_banner_click', about)
}

/** Shows the talk with a teacher that the tablet's shop offers. */
export async function showChannelOffer(rest: Rest): Promise<void> {
  const { channelOffer, resourceHosts } = serverConfig
  const key = 'last_show_channel_popup_time'
  if (!channelOffer || cameToday(key) || !(await hasTeacherToAdd())) return
  const picture = resourceHosts[0] + channelOffer
  if (!(await canBeDrawn(picture))) return
  await showVisitor(rest, answer => {
    noteVisit(key)
    trackAnalyticsEvent('Add_teacher_popup_show', { userID: AppState.instance.userId })
    return <CampaignQrPopup picture={picture} answer={answer} />
  })
}

async function hasTeacherToAdd(): Promise<boolean> {
  if (isGuestUser()) return false
  await loadCustomerServiceInfo()
  return !familyTeacher.isAdded
}

function CampaignQrPopup({ picture, answer }: { picture: string; answer: Answer }) {
  const [showsCode, setShowsCode] = useState(false)
  const ask = () => {
    trackAnalyticsEvent('Add_teacher_popup_click', { userID: AppState.instance.userId })
    if (familyTeacher.code) setShowsCode(true)
    else notices.toast('二维码加载失败!')
  }
  if (!showsCode)
    return <Poster picture={picture} answer={answer} button="点击扫码 参与活动" onAccept={ask} onPicture={ask} />
  const code = () => <PosterPicture address={familyTeacher.code} />
  return (
    <Poster answer={answer}>
      <LayoutScreen layout="offerCode" fit="fitHeight" nodes={{ code }} />
    </Poster>
  )
}
