/*
 * Checks which address askTeacher opens when the chat app is installed. The server's record is
 * mocked, and both ways of opening write into one list, so the test also fails if two addresses
 * are opened.
 */
import { expect, test, vi } from 'vitest'
import { buildSettings } from '@/core/buildSettings'
import { api } from '@/core/net/api'
import { appProcess } from '@/platform/app'
import { chatApp } from '@/platform/chatApp'
import { appSettings } from '@/platform/settings'
import { askTeacher, familyTeacher } from './familyTeacher'

// A profile address wins over the chat and is encoded whole, together with its customer_channel.
// Without one, the id 7 is appended to the sales or teacher address.
test.each([
  [{ hkqrCodeUri: 'https://her.test' }, 'weixin://biz/ww/profile/https%3A%2F%2Fher.test%3Fcustomer_channel%3DWORK'],
  [{}, 'teacher=7'],
  [{ isSalesperson: true }, 'sales=7'],
])('in the chat app, a teacher with %o is found at %s', async (record, address) => {
  const opened: string[] = []
  const open = async (found: string) => opened.push(found) > 0
  vi.spyOn(api, 'get').mockResolvedValue({
    ok: true,
    result: { id: 7, qrCodeUri: '', hkqrCodeUri: '', ...record },
  } as never)
  vi.spyOn(chatApp, 'installed').mockResolvedValue(true)
  vi.spyOn(chatApp, 'openCustomerService').mockImplementation(open)
  vi.spyOn(appProcess, 'open').mockImplementation(open)
  Object.assign(buildSettings, { salesChatAddress: 'sales=', teacherChatAddress: 'teacher=' })
  appSettings.set('open_external_app', true)
  // familyTeacher outlives each case; an empty chat makes askTeacher load the links again instead
  // of using those of the case before.
  familyTeacher.chat = ''
  await askTeacher()
  expect(opened).toEqual([address])
})
