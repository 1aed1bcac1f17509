import { object } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { inBackground } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { flagOrFalse, optionalFlag, optionalNumber, textOrEmpty } from '@/core/net/fields'
import { addressOnHost } from '@/core/startup/serverConfig'
import { childState } from '@/core/user/childState'
import { appProcess } from '@/platform/app'
import { chatApp } from '@/platform/chatApp'
import { showTeacherCode } from '@/ui/qr/showTeacherCode'
import { openWeChatCustomerService } from '../sharing/shareToChat'

/** The teacher who answers the parents' questions. */
class FamilyTeacher {
  /** True where the parents have added her in the chat app. */
  isAdded = false
  /** The address of the picture with her QR code; empty where there is none. */
  code = ''
  /** The addresses of her profile and of the chat with her; empty where they aren't known. */
  profile = ''
  chat = ''
}
export const familyTeacher = childState(FamilyTeacher)

const added = object({ isAddTeacher: flagOrFalse })
const contact = object({
  id: optionalNumber,
  isSalesperson: optionalFlag,
  qrCodeUri: textOrEmpty,
  hkqrCodeUri: textOrEmpty,
})

export async function loadCustomerServiceInfo(): Promise<void> {
  const state = api.post('/v1/userStudent/addKeFuInfo', {}, { result: added, ...inBackground })
  await loadCustomerServiceLinks()
  familyTeacher.isAdded = (await state)?.result?.isAddTeacher ?? familyTeacher.isAdded
}

async function loadCustomerServiceLinks(): Promise<void> {
  const record = (await api.get('/v1/userStudent/getQrCodeUri', {}, { result: contact, ...inBackground }))?.result
  if (!record) return
  const { id, isSalesperson, qrCodeUri, hkqrCodeUri } = record
  const chat = isSalesperson ? buildSettings.salesChatAddress : buildSettings.teacherChatAddress
  const profile = encodeURIComponent(`${hkqrCodeUri}?customer_channel=WORK`)
  familyTeacher.code = qrCodeUri && addressOnHost(qrCodeUri)
  familyTeacher.profile = hkqrCodeUri && `weixin://biz/ww/profile/${profile}`
  familyTeacher.chat = chat && `${chat}${id ?? ''}`
}

/** Opens the chat with her. Where the tablet has no chat app, her QR code is shown for a parent's phone. */
export async function askTeacher(): Promise<void> {
  if (!(await chatApp.installed())) return showTeacherCode('扫码添加老师', '1V1解读学习线路')
  if (!familyTeacher.chat) await loadCustomerServiceLinks()
  const { profile, chat } = familyTeacher
  if (profile) await appProcess.open(profile)
  else await openWeChatCustomerService(chat || undefined)
}
