/*
 * Runs signing in, restarting, signing out and removing an account through the app's own code
 * against a backend started for these tests. Only the secrets and the display are replaced for the
 * whole run; single tests cut the line or hold it back with spies. The backend's accounts and the
 * map of secrets live on from test to test, so some tests use a phone number of their own to begin
 * with a fresh child. Signing out before each test clears the session, but not the guest id.
 */
import { number, object } from 'valibot'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { files } from '@/platform/files'
import { network } from '@/platform/network'
import { secrets } from '@/platform/secrets'
import { startBackend } from '../../../backend/testing/startBackend'
import { buildSettings } from '../buildSettings'
import { ApiError } from '../net/ApiError'
import { api, formApi } from '../net/api'
import { formOutbox, outbox } from '../net/Outbox'
import { watchRefreshSignal } from '../net/refreshSignal'
import { provideNotices } from '../notices'
import { mainRouter } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { serverConfig } from '../startup/serverConfig'
import { areaChoice } from './areaChoice'
import { refreshStudentInfo, reportCurrentPage, saveStudentInfo } from './childApi'
import { childFolder, notesOfChild } from './childFolder'
import { enterTextbookArea, unitChoicePath } from './enterArea'
import { loginAsGuest, loginWithCode } from './login'
import { sendSmsCode } from './loginApi'
import { removeAccount } from './removeAccount'
import { lastSession, logOutToOneKeyLogin } from './session'
import { signInAgain } from './signInAgain'
import { UserAccount } from './UserAccount'

/**
 * Hoisted because vi.mock is moved above the imports, and its factory needs the map by then.
 */
const kept = vi.hoisted(() => new Map<string, string>())
vi.mock('@/platform/secrets', () => ({
  secrets: {
    get: async (name: string) => kept.get(name),
    set: async (name: string, value: string) => void kept.set(name, value),
    setAll: async (values: object) => {
      for (const [name, value] of Object.entries(values)) kept.set(name, value)
    },
    remove: async (name: string) => void kept.delete(name),
    removeAll: async (start: string) => {
      // A Map may lose entries while its keys are being walked; the rest are still visited.
      for (const name of kept.keys()) if (name.startsWith(start)) kept.delete(name)
    },
  },
}))
vi.mock('@/platform/display', () => ({ display: { immersive: () => {} } }))

/**
 * The backend writes its lines here, and signInByPhone reads the SMS code from them.
 */
const log: string[] = []
const messages: string[] = []
const backend = await startBackend({ log: line => log.push(line) })

beforeAll(() => {
  buildSettings.apiBaseAddress = serverConfig.formApiBaseAddress = backend.address
  // Keeps the waits between attempts short in tests where requests fail.
  api.retryDelay = 1
  formApi.retryDelay = 1
})
afterAll(() => backend.stop())

beforeEach(async () => {
  // Signs out before the messages are emptied, so that nothing said on the way out counts for the
  // test.
  await logOutToOneKeyLogin()
  messages.length = 0
  provideNotices({
    toast(text) {
      messages.push(text)
      return () => {}
    },
  })
})

const here = () => mainRouter().stack.top?.content.name
const arrived = (page: string) => vi.waitFor(() => expect(here()).toBe(page))

async function signInByPhone(phone = '13800001234'): Promise<boolean> {
  await sendSmsCode(phone)
  // The newest SMS line counts, as earlier ones hold codes that were sent before. The code is the
  // six digits at its end: a line ending in " 482913" gives 482913.
  const [, code = ''] = /\b(\d{6})$/.exec(log.findLast(line => line.includes('SMS')) ?? '') ?? []
  return loginWithCode(phone, code)
}

test('a wrong code is told; the right one leads over the video to the set-up', async () => {
  await sendSmsCode('13800001234')
  expect(await loginWithCode('13800001234', '12')).toBe(false)
  expect(messages).toEqual(['验证码错误'])
  // A refused sign-in must not leave a refresh token for the next start.
  expect(kept.has('refreshToken')).toBe(false)

  expect(await signInByPhone()).toBe(true)
  expect(here()).toBe('/video_intro')
  mainRouter().pop()
  await arrived('/Sex_stage')
  expect(UserAccount.instance.info?.mobile).toBe('13800001234')
})

test('a second tap does not sign in twice', async () => {
  // Both calls start before either has ended; the second is turned away with false and doesn't
  // wait for the first.
  expect(await Promise.all([loginAsGuest(), loginAsGuest()])).toEqual([true, false])
})

test('after a restart the child goes on where it was, whatever the server can tell of it', async () => {
  await signInByPhone()
  const { userId, accessToken } = AppState.instance
  const restart = async (page: string) => {
    // Stands for closing the app: the child is forgotten in memory, while the secrets stay for
    // signInAgain to find.
    UserAccount.instance.forget()
    expect(await signInAgain()).toBe(true)
    expect(here()).toBe(page)
  }
  // The child may be on its page before the renewal has ended, so the access token is waited for
  // separately.
  const signedIn = () => vi.waitFor(() => expect(AppState.instance.accessToken).not.toBe(''))
  await restart('/Sex_stage')
  expect(AppState.instance.userId).toBe(userId)
  expect(AppState.instance.accessToken).not.toBe(accessToken)
  await saveStudentInfo({ name: 'Lily', sex: 'girl' })
  await restart('/birthday_stage')

  const failing = vi.spyOn(api, 'get').mockRejectedValue(new ApiError('connectionError', { path: '', body: {} }))
  await restart('/choose_page')
  // With every api.get failing, the name can only come from what the device has kept.
  expect(UserAccount.instance.student?.name).toBe('Lily')
  await signedIn()
  failing.mockRestore()

  // The server has all answers, but doesn't know the last page.
  const lost = vi.spyOn(api, 'post').mockRejectedValue(new ApiError('connectionError', { path: '', body: {} }))
  reportCurrentPage('/choose_page')
  // The spy goes without waiting for the report, so only a post made during that very call is
  // lost.
  lost.mockRestore()
  await restart('/choose_page')
  await signedIn()

  // The server is out of reach, and the child goes on: the first request that gets through renews the sign-in.
  const out = vi.spyOn(api, 'postQuiet').mockRejectedValue(new ApiError('connectionError', { path: '', body: {} }))
  const gone = vi.spyOn(api, 'get').mockRejectedValue(new ApiError('connectionError', { path: '', body: {} }))
  await restart('/choose_page')
  expect(AppState.instance.accessToken).toBe('')
  out.mockRestore()
  gone.mockRestore()
  // Both spies are gone, and this request has to renew the access token on its way.
  expect((await api.get('/v1/userStudent/userInfo'))?.ok).toBe(true)
  expect(AppState.instance.accessToken).not.toBe('')
})

test('a child is where it was before any server has answered, and sees what is new however late that comes', async () => {
  await signInByPhone()
  reportCurrentPage('/choose_page')
  // The record is stored by a reaction that nobody awaits. Forgetting the child sooner could leave
  // the restart with the earlier page.
  await vi.waitFor(() => expect(kept.get('user_info')).toContain('/choose_page'))
  UserAccount.instance.forget()
  let answer = () => {}
  // Holds back every fetch until answer() is called, like a server that is reached but silent.
  const answered = new Promise<void>(resolve => {
    answer = resolve
  })
  // The real fetch is taken before the spy replaces it; otherwise the spy would call itself.
  const ask = fetch
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation((...asked) => answered.then(() => ask(...asked)))
  const refresh = vi.fn()
  vi.spyOn(network, 'watch').mockReturnValueOnce(() => {})
  const unwatch = watchRefreshSignal(refresh)
  // Only these two timers are faked, so ten seconds of waiting pass at once while promises and the
  // real requests work as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const isIn = signInAgain()
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  expect(await isIn).toBe(true)
  expect(here()).toBe('/choose_page')
  expect(AppState.instance.accessToken).toBe('')
  // A refresh before the sign-in is renewed would come too early; it is due once the held answers
  // arrive.
  expect(refresh).not.toHaveBeenCalled()
  answer()
  await vi.waitFor(() => expect(refresh).toHaveBeenCalled())
  expect(AppState.instance.accessToken).not.toBe('')
  unwatch()
  line.mockRestore()
})

test('a login that has grown old in an open app is renewed, and nobody notices', async () => {
  await signInByPhone()
  // Spoils the access token, so that the backend refuses it while the refresh token is still good.
  AppState.instance.accessToken += 'x'
  // Two clients meet the refusal at the same time, and both requests have to succeed after the
  // renewal.
  const replies = await Promise.all([api.get('/v1/userStudent/userInfo'), formApi.get('/v1/stuInfo/getInfo')])
  expect(replies.map(reply => reply?.ok)).toEqual([true, true])
  expect(messages).toEqual([])
})

test('a name that was just changed stays where only an older answer can be had', async () => {
  await signInByPhone('13800007778')
  await saveStudentInfo({ name: 'Lily' })
  // Fetches an answer that still says Lily. Once the line is cut, that is the newest one to be
  // had, and it must not replace Lucy.
  await refreshStudentInfo()
  await saveStudentInfo({ name: 'Lucy' })
  const cut = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  await refreshStudentInfo()
  cut.mockRestore()
  expect(UserAccount.instance.student.name).toBe('Lucy')
})

test('a name that the server refuses is told, and not kept', async () => {
  await signInByPhone('13800007777')
  const ask = fetch
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, question) => {
    const isSaved = `${address}`.endsWith('/v1/stuInfo/saveInfo')
    // The refusal lies in the body's status, under an HTTP status of 200. Other requests still
    // reach the backend.
    return isSaved ? Response.json({ status: 1, msg: '这个名字不能用' }) : ask(address, question)
  })
  expect(await saveStudentInfo({ name: 'Moq' })).toBe(false)
  expect(messages).toEqual(['这个名字不能用'])
  // No other test uses this phone, so the child has no earlier name that could show here.
  expect(UserAccount.instance.student.name).toBeUndefined()
  line.mockRestore()
})

test('a child that changes its face keeps its name, also where the server forgets what it isn’t told', async () => {
  await signInByPhone('13800006666')
  await saveStudentInfo({ name: 'Lily', sex: 'girl' })
  const saving = vi.spyOn(api, 'post')
  await saveStudentInfo({ headImgUri: 'fox.webp' })
  // Only the face was passed in, yet the body must carry name and sex too, or such a server would
  // drop them.
  expect(saving.mock.calls[0]?.[1]).toMatchObject({ name: 'Lily', sex: 'girl', headImgUri: 'fox.webp' })
  saving.mockRestore()
})

test('a guest goes on under the phone that is given later, and never as the child before it', async () => {
  await signInByPhone()
  // No sign-out here: the phone's sign-in is still stored, and the guest's session has to clear
  // it. Otherwise the next start would go on as the earlier child.
  UserAccount.instance.forget()
  await loginAsGuest()
  expect(await lastSession()).toBeUndefined()
  const { userId } = AppState.instance
  expect(UserAccount.instance.isGuest).toBe(true)
  await logOutToOneKeyLogin()
  await signInByPhone('13800005678')
  // The phone is new to the backend, and the sign-in sends the guest id along, so the guest's
  // account goes on under it.
  expect(AppState.instance.userId).toBe(userId)
})

test('what a guest has learnt and could not send yet counts under the phone of an account of old', async () => {
  await signInByPhone()
  const hours = async () => {
    const reply = await api.get('/v1/userStudent/userInfo', {}, { result: object({ onlineHour: number() }) })
    return reply?.result?.onlineHour
  }
  const before = (await hours()) ?? 0
  await logOutToOneKeyLogin()
  await loginAsGuest()
  const cut = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  const offline = vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  // One hour in seconds, which the last line of the test expects to find as one more onlineHour.
  const body = { event: 'STUDY_LESSON', spendTime: 3600, lessonId: 1 }
  await (await outbox.keep({ path: '/v1/eventLog/saveEvent', body }))()
  cut.mockRestore()
  offline.mockRestore()
  // The tablet is switched off, and with it a guest's sign-in is gone.
  const left = [childFolder(''), `${notesOfChild(AppState.instance.userId)}/`]
  UserAccount.instance.forget()
  // Removals are only recorded, not carried out. The folders were named above, while the guest was
  // still signed in.
  const removed = vi.spyOn(files, 'remove').mockResolvedValue()
  await signInByPhone()
  // One of the expected paths ends in a slash, so each recorded path gets one before they are
  // compared.
  expect(removed.mock.calls.map(([path]) => `${path}/`)).toEqual(expect.arrayContaining(left))
  removed.mockRestore()
  await outbox.sendAgain()
  expect(await hours()).toBe(before + 1)
})

test('the textbook unit that was chosen without a network is still the child’s when the server can be asked again', async () => {
  await loginAsGuest()
  const choose = async (unitId: number) => {
    areaChoice.bookInfo = { bookUnitId: unitId }
    // Puts the choice in the outbox, then calls the function that keep hands back and waits for
    // it.
    await (await formOutbox.keep({ path: unitChoicePath, body: { unitId } }))()
  }
  await choose(13104)
  const cut = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  const offline = vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  await choose(13105)
  cut.mockRestore()
  offline.mockRestore()
  // The server has heard of 13104 only, while 13105 waits in the outbox. Entering the area must
  // not bring the older unit back.
  await enterTextbookArea()
  expect(areaChoice.bookInfo).toMatchObject({ bookUnitId: 13105 })
})

test('an account that could not be removed without a network is not removed later, nor what waits of it', async () => {
  await loginAsGuest()
  const notes = notesOfChild(AppState.instance.userId)
  const cut = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  const offline = vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  // Undefined is also what a removal that worked gives; here it means that no reply came, and the
  // message tells the parent.
  expect(await removeAccount()).toBeUndefined()
  expect(messages).toEqual([expect.stringContaining('请检查网络')])
  cut.mockRestore()
  offline.mockRestore()
  const removed = vi.spyOn(files, 'remove').mockResolvedValue()
  await logOutToOneKeyLogin()
  // Signing out by choice drops the note of the wished removal, so the child's folder goes but its
  // notes stay.
  expect(removed).not.toHaveBeenCalledWith(notes)
  removed.mockRestore()
})

test('whoever signs in in another window is the one who goes on after a restart, whatever this window still does', async () => {
  await signInByPhone()
  const own = await lastSession()
  const sister = { refreshToken: 'hers', info: { ...own?.info, id: 7 } }
  // Written past the session code, as another window would do it: this window still holds its own
  // child in memory.
  kept.set('refreshToken', sister.refreshToken).set('user_info', JSON.stringify(sister.info))
  // Changes the record, which sets off the reaction that stores it. The ids differ, so the
  // sister's entry must stay.
  UserAccount.instance.setStudent({ name: 'Tom' })
  // Forces a renewal, whose new refresh token must not be stored over the sister's either.
  AppState.instance.accessToken += 'x'
  expect((await api.get('/v1/userStudent/userInfo'))?.ok).toBe(true)
  expect(await lastSession()).toMatchObject(sister)
  await logOutToOneKeyLogin()
  expect(await lastSession()).toMatchObject(sister)
})

test("secrets that can't be read for a moment are not taken for none", async () => {
  await signInByPhone()
  const storedKeys = () => [kept.get('refreshToken'), kept.get('guest_id')]
  const before = storedKeys()
  const busy = vi.spyOn(secrets, 'get').mockRejectedValue(new Error('busy'))
  // Reading fails before anything is written, so neither this change nor the guest's sign-in may
  // touch the stored values. The guest gets a passing id that isn't kept.
  UserAccount.instance.setStudent({ name: 'Tom' })
  await loginAsGuest()
  busy.mockRestore()
  expect(storedKeys()).toEqual(before)
})

test('when the server ends the sign-in, the child is on the login page once, and nothing of it is left', async () => {
  await signInByPhone()
  const body = JSON.stringify({ id: AppState.instance.userId })
  const headers = { 'Content-Type': 'application/json' }
  // Ends the sign-in on the backend only; the app learns of it from its next requests.
  await fetch(`${buildSettings.apiBaseAddress}/dev/signOut`, { method: 'POST', headers, body })
  const go = vi.spyOn(mainRouter(), 'go')
  const removed = vi.spyOn(files, 'remove')
  // Named now, because signing out sets the userId to 0.
  const folder = childFolder('')
  // Both clients are told at about the same time, yet there may be only one message and one change
  // of page.
  await Promise.all([
    api.get('/v1/userStudent/userInfo'),
    formApi.post('/v1/stuInfo/updatePage', { page: '/home_stage' }),
  ])
  expect(messages).toEqual(['请重新登录！'])
  expect(go).toHaveBeenCalledTimes(1)
  expect(here()).toBe('/one_key_login')
  expect(AppState.instance).toMatchObject({ accessToken: '', refreshToken: '', userId: 0, loginExpired: true })
  expect(UserAccount.instance.info).toBeUndefined()
  // The guest id belongs to the device and not to this child, so it outlives the sign-out.
  expect([...kept.keys()]).toEqual(['guest_id'])
  // The folder is removed after the login page is shown, so the removal may still be under way
  // here.
  await vi.waitFor(() => expect(removed.mock.calls.map(([path]) => `${path}/`)).toContain(folder))
  expect(await signInAgain()).toBe(false)
})
