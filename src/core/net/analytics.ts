import { analytics } from '@/platform/analytics'
import { clock } from '@/platform/clock'
import { print } from '@/platform/log'
import { mainRouter } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { environment } from '../startup/environment'
import { profileSetup } from '../user/profileSetup'
import { formApi } from './api'
import { mayFail } from './mayFail'
import type { Fields } from './signing'

/** Reports an event to the analytics service. Events before that service has started are lost. */
export function trackAnalyticsEvent(name: string, fields: Fields = {}): void {
  if (/^\d+$/.test(name)) {
    print('VQAnalytics onEvent ##########')
    return
  }
  if (!environment.analyticsStarted) return
  const simple = Object.entries(fields).map(([key, value]) => [key, simplified(value)])
  analytics.event(name, simple.length ? Object.fromEntries(simple) : { oaid: environment.oaid })
}

function simplified(value: unknown): string | number {
  if (typeof value === 'number') return value
  return typeof value === 'object' && value ? JSON.stringify(value) : `${value}`
}

/** The fields that most events have; the page is the one that the child is on. */
export function analyticsBaseFields(page = currentPageId()): Fields {
  const { userId, analyticsSessionId } = AppState.instance
  return {
    user_id: userId || null,
    device_id: environment.oaid,
    session_id: analyticsSessionId,
    platform: 'Android',
    app_version: environment.appVersionFull,
    channel: environment.channel,
    timestamp: clock.now(),
    is_new_user: profileSetup.inNewUserSetup,
    page_id: page,
    source_page: page,
  }
}

function currentPageId(): string {
  const page = mainRouter().stack.top
  return page ? `${page.content.name}#${page.id}` : ''
}

/** Reports an event to the app's own server. Nobody waits for it, and a lost one does no harm. */
export function uploadAppEvent(event: Fields, attributes?: Fields): void {
  const body = {
    qyvUserId: AppState.instance.userId,
    deviceId: environment.oaid,
    sessionId: AppState.instance.analyticsSessionId,
    platform: 'Android',
    appVersion: environment.appVersionFull,
    channel: environment.channel,
    ...event,
    ...(attributes && { attributes }),
  }
  void mayFail(formApi.postQuiet('/appEvent/save', body, { json: true }))
}

/** Something that a child or parent did. */
interface Action {
  name: string
  /** The name of the page, such as "study_plan_page". */
  page: string
  kind: 'click' | 'business' | 'exposure'
  isNewUser: boolean | null
  about?: Fields
}

/** Reports an action to the analytics service and to the app's own server. */
export function reportAction({ name, page, kind, isNewUser, about }: Action): void {
  trackAnalyticsEvent(name, { ...analyticsBaseFields(), ...about })
  uploadAppEvent({ eventId: name, sourcePage: page, pageId: page, eventType: kind, isNewUser }, about)
}
