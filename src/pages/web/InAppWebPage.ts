import { looseObject, parse, string } from 'valibot'
import { isOurs, webPageAt } from '@/core/isOurs'
import { trackAnalyticsEvent, uploadAppEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { parseJson } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { environment } from '@/core/startup/environment'
import { serverConfig } from '@/core/startup/serverConfig'
import { confirmOpenExternalApp, mayOpenChatApp } from '@/core/user/openChatApp'
import { logOutToOneKeyLogin } from '@/core/user/session'
import { UserAccount } from '@/core/user/UserAccount'
import { debugLog, print } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { permissions } from '@/platform/permissions'
import { askTeacher } from '@/social'
import { savePicture } from '@/ui/pictures/saveWidgetImageToAlbum'
import { sendPicture } from '@/ui/pictures/sendPicture'
import { askParents } from '@/ui/popups/askParents'
import { holdUpright, turnToLandscapeFor } from '@/ui/upright/holdUpright'
import { EmbeddedWebPage } from './EmbeddedWebPage'
import { openInBrowser } from './openInBrowser'
import { uploadPhoto } from './uploadPhoto'
import { addressWith } from './webAddress'

/** Fetches the token for web pages. It is never cached, since it is valid for minutes only. */
const fetchWebToken = () => api.get('/v1/stuInfo/getWebToken', {}, { result: string(), cache: 'never' })

/**
 * A web page for campaigns, posters and forms, which change every few weeks. Whoever opens one needn't know where it
 * comes from: one of another server opens in the device's browser, and learns nothing of the child.
 */
export class InAppWebPage extends EmbeddedWebPage {
  constructor(private readonly wantedAddress: string) {
    super()
  }

  override async load(): Promise<void> {
    if (isOurs(this.wantedAddress)) {
      this.address = await this.findAddress()
      return
    }
    this.wentElsewhere()
    // There is nothing to show any more.
    await new Promise(() => {})
  }

  /** The address may also be one of ours that only leads on to another server. */
  protected override wentElsewhere(): void {
    super.wentElsewhere()
    if (!this.isThere) void leaveFor(this.wantedAddress)
  }

  override async retry(): Promise<void> {
    super.retry(await this.ask(this.findAddress()))
  }

  /** The device is turned only once the web page is ready, since the page before it is in landscape. */
  protected override arrived(): void {
    if (!this.isThere) holdUpright(this)
    super.arrived()
  }

  private async findAddress(): Promise<string> {
    const token = await this.need(fetchWebToken())
    const { oaid, channel, appVersionFull: appVersion } = environment
    const { reviewMode: isAppReview } = serverConfig
    // The token stays out of the log.
    debugLog(`WebView Page started loading: ${this.wantedAddress}`)
    return addressWith(this.wantedAddress, { token, oaid, channel, isAppReview, appVersion })
  }

  protected override injectPageValues(): void {
    debugLog(`WebView Page finished loading: ${this.wantedAddress}`)
    this.port?.set({
      _oaid: environment.oaid,
      _channel: environment.channel,
      _isAppReview: serverConfig.reviewMode,
      _appVersion: environment.appVersionFull,
    })
  }

  protected override channels(): PageChannels {
    return {
      // "openBrowerUrl" is how the web pages spell it.
      openBrowerUrl: address => void (address === film ? watchFilm() : openInBrowser(address)),
      backHomePage: () => this.closePage(),
      shareImageToApp: picture => void saveShared(picture),
      shareImageToSession: picture => void shareShared(picture, 'chat'),
      shareImageToTimeline: picture => void shareShared(picture, 'moments'),
      shareTextToClipboard: text => {
        if (text) void navigator.clipboard?.writeText(text).then(() => print('copied:'))
      },
      addTeach: () => void this.ask(askTeacher()),
      parentsConfirmed: () => void this.checkParents(),
      uploadImg: token =>
        void uploadPhoto(token).then(reply => {
          if (reply) this.port?.call('uploadResult', reply)
        }),
      checkNotification: () => this.port?.call('notification', globalThis.Notification?.permission === 'granted'),
      openAppSettings: () => permissions.openSettings?.(),
      analyticsEvent: name => trackAnalyticsEvent(name, { userID: AppState.instance.userId }),
      appEvent: message => uploadAppEvent({ ...parse(looseObject({}), parseJson(message) ?? {}), isNewUser: false }),
    }
  }

  /** True while the parents' sum is shown: a second request of the web page shows no other. */
  private isAskingParents = false

  private async checkParents(): Promise<void> {
    this.port?.set({ _isAppReview: serverConfig.reviewMode })
    if (!serverConfig.reviewMode && UserAccount.instance.isGuest) {
      notices.toast('请登录后重试！', { onClose: () => void logOutToOneKeyLogin() })
    } else if (!this.isAskingParents) {
      this.isAskingParents = true
      const isParent = await askParents()
      this.isAskingParents = false
      if (isParent) this.port?.call('parentsConfirmedSucceed')
    }
  }
}

/** Whoever has tapped on a campaign didn't mean to leave the app: it is asked first. */
async function leaveFor(address: string): Promise<void> {
  if (webPageAt(address) && (await confirmOpenExternalApp())) await openInBrowser(address)
}

/** The address by which a page asks for the film on the television. */
const film = 'app:videoPage'
const watchFilm = () => turnToLandscapeFor(pushRouteByName('/kiv', { initRoute: '/videoPage' }))

/** The picture that a page sends as a data address; nothing for all else. */
async function pictureIn(data: string): Promise<Blob | undefined> {
  if (!/^data:image\/(png|jpeg|webp);base64,./.test(data)) return undefined
  return (await fetch(data)).blob()
}

async function saveShared(data: string): Promise<void> {
  const picture = await pictureIn(data)
  if (picture) await savePicture(picture, 'moq.png')
}

async function shareShared(data: string, to: 'chat' | 'moments'): Promise<void> {
  const picture = await pictureIn(data)
  if (picture && (await mayOpenChatApp())) await sendPicture(picture, to)
}
