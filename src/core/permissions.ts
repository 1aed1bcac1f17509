import { debugLog, print } from '@/platform/log'
import { type PermissionAnswer, type PermissionKind, permissions } from '@/platform/permissions'
import { type ConfirmOptions, notices } from './notices'
import { environment } from './startup/environment'

/** True on devices of a maker who wants the reason before the system's question. */
const explainsFirst = () => environment.channel === 'huawei'

const reason = (allow: string) =>
  `为了对您的英语口语进行评测打分，我们需要使用到麦克风权限或访问您设备上的照片和媒体,请您点击${allow}。`

const nameOf = (status: PermissionAnswer) => `PermissionStatus.${status}`

/** True where all these permissions are granted; the parent isn't asked. */
async function arePermissionsGranted(kinds: PermissionKind[]): Promise<boolean> {
  const statuses = await Promise.all(kinds.map(permissions.status))
  return statuses.every(status => status === 'granted')
}

/** Asks the parent for the missing permissions. */
export async function requestPermissions(kinds: PermissionKind[]): Promise<boolean> {
  if (await arePermissionsGranted(kinds)) return true
  print('申请授权 :::')
  if (explainsFirst() && !(await explained(reason('"允许"')))) return false
  return requestEachPermission(kinds)
}

export const requestMicrophonePermission = () => requestPermissions(['microphone'])

/** Asks for the permissions one after the other, up to the first no. */
async function requestEachPermission(kinds: PermissionKind[]): Promise<boolean> {
  for (const kind of kinds) {
    const status = await permissions.request(kind)
    print(`授权状态: Permission.${kind} - ${nameOf(status)}`)
    if (status !== 'granted') return false
  }
  return true
}

/** Asks for the camera for the scanner. False while the parent still reads why it is needed. */
export async function ensureQrCameraPermission(): Promise<boolean> {
  if (await requestPermissions(['camera'])) return true
  offerSettings('由于我们需要对二维码图片进行识别，所以请您授权我们的App使用摄像头，然后重启App。')
  return false
}

/** Asks for photos of what a child has written. False while the parent still reads why they are needed. */
export async function ensurePhotoPermission(): Promise<boolean> {
  if (await requestPermissions(['camera'])) return true
  answerRefusal('由于我们需要对您的图片进行识别，所以请您授权我们的App使用摄像头，然后重启App。')
  return false
}

/**
 * Asks for the microphone, before something opens that listens to the child. False while the parent still reads why it
 * is needed.
 */
export async function ensureMicrophonePermission(): Promise<boolean> {
  if (await requestMicrophonePermission()) return true
  answerRefusal(
    '由于我们的App采用语音交互的方式，需要对您的发音进行评测，所以请您授权我们的App使用麦克风，然后重启App。',
    { picture: 'microphone' },
  )
  return false
}

/** The parent has said no. The message tells why the permission is needed; devices of one maker only get a short notice. */
function answerRefusal(message: string, options?: ConfirmOptions): void {
  if (environment.channel.includes('huawei')) notices.toast('权限获取失败！')
  else void offerSettings(message, options)
}

export async function ensureAlbumPermission(): Promise<void> {
  const kind = albumPermissionKind()
  if (await requestPermissions([kind])) return
  // A parent who has said no for good isn't asked again.
  if ((await permissions.status(kind)) === 'denied')
    offerSettings('由于我们需要保存图片到你的相册，所以请您授权我们的App使用存储权限，然后重启App。')
}

/** The permission for pictures, which Android 13 tells from other files. */
function albumPermissionKind(): PermissionKind {
  const release = Number.parseInt(environment.systemVersion, 10)
  debugLog(`getStorage ::: android sdk ${release}`)
  return release < 13 ? 'storage' : 'photos'
}

const explained = (message: string) => notices.confirm(message, { picture: 'microphone', isNotice: true })

async function offerSettings(message: string, options?: ConfirmOptions): Promise<void> {
  if (!(await notices.confirm(message, options))) return
  if (permissions.openSettings) permissions.openSettings()
  else notices.toast('请在浏览器的网站设置里允许，再回来试一次')
}
