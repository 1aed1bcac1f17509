import { boolean } from 'valibot'
import { print } from '@/platform/log'
import { freshOrNothing, inBackground, type RequestOptions } from '../net/ApiClient'
import { api, formApi } from '../net/api'
import { textIn } from '../net/fields'
import { listOf } from '../net/listOf'
import { mayFail } from '../net/mayFail'
import { notices } from '../notices'
import { forgetNameVoices } from '../resources/nameVoices'
import { preloadNameSounds } from '../script/fetchPersonalVoices'
import { childSettings } from './childSettings'
import { UserAccount } from './UserAccount'
import { type StudentInfo, studentInfo } from './UserInfo'

interface Profile {
  name?: string | null
  /** The child's sex: "boy" or "girl". */
  sex?: string | null
  /** The child's birthday, such as "2016-05-04 00:00:00.000". */
  birthday?: string | null
  headImgUri?: string | null
}

/**
 * Saves what is given of the profile. True once it is saved, there and here. What a child is always asked for goes along
 * each time: some servers forget what they aren't told.
 */
export async function saveStudentInfo(
  profile: Profile,
  { applyName, offline }: RequestOptions & { applyName?: string } = {},
): Promise<boolean> {
  const { name, sex, birthday } = UserAccount.instance.student
  const fields = {
    name: name ?? undefined,
    sex: sex ?? undefined,
    birthday: birthday ?? undefined,
    ...profile,
    applyName: applyName || undefined,
  }
  const reply = await api.post('/v1/stuInfo/saveInfo', fields, { refusal: '没能保存，请换一个试试', offline })
  if (!reply?.ok) return false
  // This comes before the name changes, as a removal of the account only finds the recordings of the current one.
  if (name && profile.name && profile.name !== name)
    await forgetNameVoices().catch(error => print(`voices remain: ${error}`))
  tellStudent({ ...profile })
  if (profile.name) void preloadNameSounds()
  return true
}

/**
 * Saves the child's age and how much English it knows, which decide where it begins. True once both are saved, there
 * and here.
 */
export async function saveAgeAndAbility(ageRange: string, engLevel: string): Promise<boolean> {
  const reply = await api.post('/v1/stuInfo/saveAge', { ageRange, engLevel })
  if (!reply) return false
  if (reply.ok) tellStudent({ ageRange, engLevel })
  else notices.toast('自评数据保存错误')
  return reply.ok
}

/** Notes answers on this device only; they are saved with the next request. */
export function tellStudent(answers: Partial<StudentInfo>): void {
  UserAccount.instance.setStudent({ ...UserAccount.instance.student, ...answers })
}

/** Refreshes the child's name and picture. An earlier answer doesn't serve: what the device itself has noted is newer. */
export async function refreshStudentInfo(): Promise<void> {
  const reply = await mayFail(formApi.get('/v1/stuInfo/getInfo', {}, { ...freshOrNothing, result: studentInfo }))
  if (reply?.result) UserAccount.instance.setStudent(reply.result)
}

/** The page where the child was last, as this device has noted it. */
export const lastPageHere = (): string | undefined => childSettings.getText('latestEnterPage')

let reporting = new AbortController()

/**
 * Notes the page for the next sign-in, which leads back there. Nobody waits for the request, and without a network only
 * the last one counts.
 */
export function reportCurrentPage(page: string): void {
  childSettings.set('latestEnterPage', page)
  tellStudent({ latestEnterPage: page })
  reporting.abort()
  reporting = new AbortController()
  void mayFail(api.post('/v1/stuInfo/updatePage', { page }, { loading: false, signal: reporting.signal }))
}

export async function reportGuideFinished(): Promise<void> {
  await api.putQuiet('/v1/userStudent/finishGuide', {})
  const { extra } = UserAccount.instance
  if (extra) extra.isFinishGuide = true
}

export const fetchPopupComment = () =>
  api.get('/v1/userStudent/isPopupComment', {}, { ...inBackground, result: boolean() })

/** English names to choose from, for "boy" or "girl"; with the beginning of one, those that go on like it. */
export const fetchBabyNames = (sex: string, searchName?: string) =>
  api.get('/v1/sysBabyName/all', { sex, searchName }, { result: listOf(textIn('name')) })
