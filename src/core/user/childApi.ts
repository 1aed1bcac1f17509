import { boolean } from 'valibot'
import { api } from '../net/api'
import { AppState } from '../startup/AppState'
import { UserAccount } from './UserAccount'
import { studentInfo } from './UserInfo'

export interface Profile {
  name?: string | null
  /** "boy" or "girl". */
  sex?: string | null
  /** "2016-05-04 00:00:00.000" */
  birthday?: string | null
  headImgUri?: string | null
}

/** What isn't given stays as the server has it. True once it is saved, there and here. */
export async function saveStudentInfo(profile: Profile, applyName?: string): Promise<boolean> {
  const reply = await api.post('/v1/stuInfo/saveInfo', { ...profile, applyName: applyName || undefined })
  if (!reply?.ok) return false
  UserAccount.instance.setStudent({ ...AppState.instance.stuInfo, ...profile })
  return true
}

export async function refreshStudentInfo(): Promise<void> {
  const reply = await api.get('/v1/stuInfo/getInfo', {}, { result: studentInfo, loading: false })
  if (reply?.result) UserAccount.instance.setStudent(reply.result)
}

/** Where the child is: the next sign-in leads back there. */
export function reportCurrentPage(page: string) {
  AppState.instance.latestEnterPage = page
  return api.post('/v1/stuInfo/updatePage', { page }, { loading: false })
}

export async function reportGuideFinished(): Promise<void> {
  await api.putQuiet('/v1/userStudent/finishGuide', {})
  const { extra } = UserAccount.instance
  if (extra) extra.isFinishGuide = true
}

export const fetchPopupComment = () =>
  api.get('/v1/userStudent/isPopupComment', {}, { result: boolean(), loading: false })
