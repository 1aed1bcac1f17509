/*
 * Finds out where the app runs and keeps the answers in one shared object, `environment`, which
 * other startup code reads directly. `setUpEnvironment` fills it in a fixed order: version,
 * channel, launch data, advertising identifier, device info and update track. `startSdks` and
 * `reportCrashesOf` pass these values on to crash reports and analytics, so they belong after the
 * setup; before it they would send the initial texts. Questions that the host or device may leave
 * unanswered mostly end in a fallback value, but the wait for the channel goes on until there is a
 * name.
 */
import { record, safeParse, string, unknown } from 'valibot'
import { advertisingId } from '@/platform/advertisingId'
import { analytics } from '@/platform/analytics'
import { wait, withTimeout } from '@/platform/clock'
import { crashReports } from '@/platform/crashReports'
import { type DeviceInfo, device, type PackageInfo } from '@/platform/device'
import { logFailure } from '@/platform/errors'
import { hostChannel } from '@/platform/hostChannel'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { buildSettings } from '../buildSettings'
import { isObject } from '../net/parseJson'

/** Where the app runs: filled in the start that follows the parent's consent. */
export const environment = {
  channel: '',
  oaid: '',
  appVersion: '',
  /** The version with the build number. */
  appVersionFull: '',
  deviceModel: 'unkown',
  systemVersion: 'unkown',
  rendererFallback: false,
  videoSurfaceMode: 'textureView' as 'textureView' | 'platformView',
  /** The partner device and account that launched the app. */
  thirdDeviceId: '',
  thirdUserId: '',
  analyticsOff: false,
  analyticsStarted: false,
  useStagingTrack: false,
}

const channelsWithoutAnalytics = ['zyb_land_']

/** True for devices that stand in a frame, or are a board on the wall. */
export const isLandscapeOnlyChannel = (): boolean =>
  environment.channel === 'xiwo' || environment.channel.includes('_land_')

/**
 * Holds the promise, not its result, so that calls that overlap share one question to the device.
 */
let packageInfo: Promise<PackageInfo> | undefined

/**
 * Fills both version fields on each call: version 1.0.0 with build 1 gives '1.0.0_1'.
 */
export async function readAppVersion(): Promise<PackageInfo> {
  packageInfo ??= device.packageInfo()
  const { version, buildNumber } = await packageInfo
  environment.appVersion = version
  environment.appVersionFull = `${version}_${buildNumber}`
  return packageInfo
}

export async function setUpEnvironment(): Promise<void> {
  await setUpNativeChannel()
  await readAppVersion()
  // Comes after the channel and the identifier are known, because its summary in the log prints
  // both.
  await readDeviceInfo()
  debugLog(`getChannel:: ${environment.channel}`)
  environment.useStagingTrack = appSettings.getText('uptrack') === 'staging'
}

async function setUpNativeChannel(): Promise<true> {
  await readAppVersion()
  // The start goes no further without a channel, since the launch data, the analytics choice and
  // the config request follow from here. One round takes about 300 ms at most: two questions of up
  // to 100 ms and the pause.
  let isWaiting = true
  while (isWaiting) isWaiting = await waitForNativeChannel()
  await readLaunch()
  debugLog(`thirdDeviceId:${environment.thirdDeviceId}, thirdUserId:${environment.thirdUserId} `)
  // This assigns the flag outright, so it has to run before the server's config is applied: `take`
  // in fetchBaseConfig.ts can only switch the flag on, and its choice would be lost here.
  environment.analyticsOff = channelsWithoutAnalytics.includes(environment.channel)
  try {
    await advertisingId.init(buildSettings.advertisingCertificate)
    environment.oaid = await getOaid()
    debugLog(`MSA_OAID:${environment.oaid}`)
  } catch {
    // The app works without the identifier.
  }
  debugLog('debug mode: off')
  return true
}

/** Asks the host once for the channel; true while it has no name for it yet. */
async function waitForNativeChannel(): Promise<boolean> {
  if (await within100ms('isStarted', hostChannel.isStarted(), false)) {
    // The host's word for no name is the text 'null'. A late or failed answer is turned into the
    // same text, so both lead to another round.
    environment.channel = await within100ms('getChannel', hostChannel.getChannel(), 'null')
    debugLog(`getChannel:: ${environment.channel}`)
    if (environment.channel !== 'null') return false
  }
  await wait(100)
  return true
}

/**
 * Gives `otherwise` both when the answer fails and when it takes longer than 100 ms, so callers
 * need no error handling of their own. `question` serves the log only.
 */
async function within100ms<T>(question: string, answer: Promise<T>, otherwise: T): Promise<T> {
  try {
    return await withTimeout(100, answer)
  } catch (error) {
    debugLog(`${question}:: ${error}`)
    return otherwise
  }
}

/**
 * Launch data that can't be parsed ends in the log, and the partner's ids stay empty. The renderer
 * flag is read first, so it is kept even then.
 */
async function readLaunch(): Promise<void> {
  try {
    environment.rendererFallback = await within100ms('isDisableImpeller', hostChannel.isDisableImpeller(), false)
    debugLog(`isDisableImpeller:: ${environment.rendererFallback}`)
    const text = await hostChannel.getIntentData()
    debugLog(`intentData:${text}`)
    const partner = partnerOf(JSON.parse(text))
    if (!partner) return
    environment.thirdDeviceId = partner.thirdDeviceId
    environment.thirdUserId = partner.thirdUserId
  } catch (error) {
    debugLog(`intentData error: ${error}`)
  }
}

/**
 * Takes the partner's ids from parsed launch data, or gives undefined unless the host is 'launch'
 * and `params` is a record. An id that is no text becomes empty: `{ host: 'launch', params: {
 * talDeviceSn: 'A1', talId: 7 } }` gives 'A1' and ''.
 */
export function partnerOf(launch: unknown): { thirdDeviceId: string; thirdUserId: string } | undefined {
  const { host, params }: Record<string, unknown> = isObject(launch) ? launch : {}
  const result = safeParse(record(string(), unknown()), params)
  debugLog(`intentData obj: ${typeof launch} ${JSON.stringify(launch)}`)
  debugLog(`intentData check: ${host === 'launch'} ${result.success}`)
  if (host !== 'launch' || !result.success) return undefined
  const text = (value: unknown) => (typeof value === 'string' ? value : '')
  return { thirdDeviceId: text(result.output.talDeviceSn), thirdUserId: text(result.output.talId) }
}

async function getOaid(): Promise<string> {
  let oaid: string | undefined
  try {
    const ids = await advertisingId.getDeviceIds()
    debugLog(`getOAID:: onIdsValid: ${JSON.stringify(ids)}`)
    oaid = ids?.oaid
  } catch (error) {
    debugLog(`getOAID:: getDeviceIds error: ${error}`)
  }
  // A missing or refused identifier, like a failed question, leads on to the fingerprint; if that
  // fails too, the result is empty.
  if (oaid && isRealOaid(oaid)) return oaid
  try {
    return await advertisingId.getFingerPrint()
  } catch (error) {
    debugLog(`getOAID:: getFingerPrint error: ${error}`)
    return ''
  }
}

/** True for a real identifier. Devices that refuse it give one character repeated, mostly zeros. */
export function isRealOaid(oaid: string): boolean {
  // Hyphens go first, as they would split a run: '0000-0000' becomes '00000000', then '0', and is
  // refused, and 'aaaa' ends as '0' too. '1122' becomes '00' and passes. The text 'null' would
  // become 'nu0' and pass, so it has its own check.
  return oaid !== 'null' && oaid.replaceAll('-', '').replaceAll(/(.)\1+/g, '0') !== '0'
}

async function readDeviceInfo(): Promise<void> {
  // A device that fails or takes over two seconds doesn't stop the start: model and system version
  // get their placeholder, and the video surface keeps its initial value.
  const info = await withTimeout(2000, device.info()).catch(logFailure)
  environment.deviceModel = info?.model ?? 'unkown'
  environment.systemVersion = info?.systemVersion ?? 'unkown'
  if (info) {
    environment.videoSurfaceMode = videoSurfaceFor(info)
    debugLog(
      `manufacturer:${info.manufacturer}  hardware:${info.hardware} sdkInt:${info.sdkLevel} videoViewType: ${environment.videoSurfaceMode}`,
    )
  }
  const { channel, oaid, deviceModel, systemVersion } = environment
  debugLog(
    `        debugInfo:::\nchannel:${channel}\noaid:${oaid}\ndeviceModel:${deviceModel}\nsystemVersion:${systemVersion}\noperation:android`,
  )
  // Each call from the host is answered with true, whatever its method; a change of focus is
  // logged as well.
  hostChannel.onCall((method, args) => {
    if (method === 'focusChanged') debugLog(`focusChanged:::${JSON.stringify({ method, args })}`)
    return true
  })
}

/** How a device shows video. On some it is drawn wrongly on a texture: they get a view of the platform. */
export function videoSurfaceFor(info: DeviceInfo): 'textureView' | 'platformView' {
  // The names are compared in lower case, as makers write them differently. An SDK level below 31
  // is enough by itself for the platform's view.
  const model = info.model.toLowerCase()
  const hardware = info.hardware.toLowerCase()
  const weak = ['sunxi', 'rockchip', 'unisoc', 'spreadtrum']
  // The chip counts only together with the maker's name. At level 33, maker 'HUAWEI' with hardware
  // 'kirin990' gets the platform's view, while the same chip under another maker's name keeps the
  // texture, if the model doesn't say Huawei either.
  const huaweiChip = hardware.includes('kirin') || hardware.includes('hi36')
  const isDrawnWrongly =
    info.sdkLevel < 31 ||
    model.includes('huawei') ||
    weak.some(name => hardware.includes(name)) ||
    (info.manufacturer.toLowerCase().includes('huawei') && huaweiChip)
  return isDrawnWrongly ? 'platformView' : 'textureView'
}

/**
 * Starts crash reports without waiting for them, so a failure there is logged and doesn't hold up
 * analytics.
 */
export function startSdks(): void {
  const { oaid, appVersionFull, deviceModel, channel } = environment
  crashReports
    .start({
      appId: buildSettings.crashAppId,
      appKey: buildSettings.crashAppKey,
      deviceId: oaid,
      appVersion: appVersionFull,
      deviceModel,
      debugMode: false,
      initDelay: 0,
      enableCatchAnrTrace: false,
      enableRecordAnrMainStack: true,
      isBuglyLogUpload: true,
      blockMonitorTimeout: 3,
      unexpectedTerminatingDetectionEnable: true,
      enableBlockMonitor: true,
      symbolicateInProcessEnable: true,
    })
    .then(answer => {
      const { appId, message } = JSON.parse(answer)
      debugLog(`initBugly: ${appId} :${message}`)
    })
    .catch(logFailure)
  // Crash reports run on these channels too; only analytics is left out, and `analyticsStarted`
  // stays false.
  if (environment.analyticsOff) return
  analytics.start({ androidKey: buildSettings.analyticsAndroidKey, iosKey: buildSettings.analyticsIosKey, channel })
  environment.analyticsStarted = true
}

/** Sets the child for crash reports, which name it by its number only. */
export function reportCrashesOf(userId: number): void {
  // The reports get the values as they are at this moment; a later change in `environment` needs
  // another call.
  crashReports.setValue('userId', `${userId}`)
  crashReports.setValue('deviceId', environment.oaid)
  crashReports.setValue('channel', environment.channel)
  crashReports.setValue('deviceModel', environment.deviceModel)
}
