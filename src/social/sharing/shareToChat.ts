import { integer, number, object, parse, pipe, string, transform, union } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { api } from '@/core/net/api'
import { outbox } from '@/core/net/Outbox'
import { parseJson } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { ensureWeChatInstalled, mayOpenChatApp } from '@/core/user/openChatApp'
import { chatApp } from '@/platform/chatApp'
import { debugLog, print } from '@/platform/log'
import { captureWidgetAsPng } from '@/ui/pictures/captureWidgetAsPng'
import { loadPng } from './loadPng'

interface SharedPage {
  address: string
  title: string
  description?: string
  /** The address of the page's small picture. */
  picture: string
}

/** Shares a page with all friends. */
export function shareWebPageToMoments(page: SharedPage): Promise<boolean> {
  debugLog(`shareLinkTimeline:: ${page.address} ${page.title} ${page.picture}`)
  return share(page, 'moments')
}

/** Shares a page with one friend. */
export const shareWebPageToChat = (page: SharedPage): Promise<boolean> => share(page, 'chat')

/** Shares a page. True only where it was really sent. */
async function share({ picture: path, ...page }: SharedPage, to: 'chat' | 'moments'): Promise<boolean> {
  if (!(await mayOpenChatApp())) return false
  const picture = await loadPng(path)
  return picture !== undefined && chatApp.share({ ...page, picture, to })
}

/** Opens a page inside the chat app. */
async function openProgram(id: string, path: string): Promise<boolean> {
  return (await ensureWeChatInstalled()) && chatApp.openMiniProgram(id, path)
}

export const openLearnReportMiniProgram = (lessonId: string | number) =>
  openProgram(
    buildSettings.miniProgram,
    `pages/learnReport/learnReport?pid=${lessonId}&scene=${AppState.instance.userId}`,
  )

export function openLessonStoryMiniProgram(lesson: number): Promise<boolean> {
  print(`分享小程序 ===============${lesson}  ${AppState.instance.userId}`)
  return openProgram(buildSettings.storyProgram, `page/index/index?lesson=${lesson}`)
}

const storyLesson = object({ _lesson: pipe(union([string(), number()]), transform(Number), integer()) })

/** Shares the lesson of a hosted story, which comes as JSON, as a page of the chat app. */
export async function shareStoryLesson(message: string): Promise<void> {
  const { _lesson } = parse(storyLesson, parseJson(message))
  if (await hasWeChat()) await openLessonStoryMiniProgram(_lesson)
}

export async function hasWeChat(): Promise<boolean> {
  const installed = await ensureWeChatInstalled()
  if (!installed) notices.toast('未安装微信！')
  return installed
}

/** Opens the page on which parents get a present: the first one, or the one for the first medal. */
export const openGiftMiniProgram = (present: 1 | 2 = 1) =>
  openProgram(
    buildSettings.miniProgram,
    `pages/wx_get_gift/index?id=${present}&uid=${AppState.instance.userId}&keFuWxQrCode=`,
  )

export const openLiveMiniProgram = () => openProgram(buildSettings.miniProgram, 'pages/user/openlive')

/** Gives the child the points for a shared lesson. Call it only after the lesson was really sent. */
export function recordCourseShare(lessonId: number): void {
  void outbox.keep({ path: '/v1/stuMagic/userShareCourse', body: { lessonId } })
}

export const askShareReward = (lessonId: number) =>
  api.get('/v1/stuMagic/isShareReward', { lessonId }, { loading: false })

/** Shares a picture of the report that is on the screen. */
export const shareReportPosterToMoments = async (poster: HTMLElement | null): Promise<boolean> =>
  poster !== null && (await mayOpenChatApp()) && captureWidgetAsPng(poster, 'moments')

/** Opens the chat with the customer service. */
export async function openWeChatCustomerService(address = buildSettings.customerServiceAddress): Promise<boolean> {
  if (!(await mayOpenChatApp())) return false
  debugLog('openWeChatCustomerServiceChat :::')
  return chatApp.openCustomerService(address)
}
