import { boolean, nullish, object, string } from 'valibot'
import { api } from '@/core/net/api'
import { addressOnHost } from '@/core/startup/serverConfig'
import { childState } from '@/core/user/childState'

/** A person whom the child's parents can ask. */
class FamilyTeacher {
  /** The parents have her among their contacts. */
  isAdded = false
  /** The address of the picture with her code; empty where there is none. */
  code = ''
}
export const familyTeacher = childState(FamilyTeacher)

const added = object({ isAddTeacher: nullish(boolean(), false) })
const contact = object({ qrCodeUri: nullish(string()) })

/** Nothing waits for her: what fails leaves all as it was. */
const unasked = { loading: false, onError: () => true }

export async function loadCustomerServiceInfo(): Promise<void> {
  const [state, record] = await Promise.all([
    api.post('/v1/userStudent/addKeFuInfo', {}, { result: added, ...unasked }),
    api.get('/v1/userStudent/getQrCodeUri', {}, { result: contact, ...unasked }),
  ])
  if (state?.result) familyTeacher.isAdded = state.result.isAddTeacher
  const uri = record?.result?.qrCodeUri
  if (record?.result) familyTeacher.code = uri ? addressOnHost(uri) : ''
}
