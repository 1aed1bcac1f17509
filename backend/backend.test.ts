/*
 * Drives a running backend over HTTP as the app does, with signed requests, and checks both the
 * answers and the files it leaves in its state folder. The tests share a clock, a log and a
 * folder, which are new before each test; moving the clock makes codes, tokens, limits and plans
 * run out without waiting. Sign-in codes are read from the log, where the backend writes its
 * messages. Calling `start` again within a test is a restart on the same folder, and shows what
 * was really saved. Repeating a request under the same question number shows whether it counts
 * once.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { type IncomingMessage, request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeEach, describe, expect, test } from 'vitest'
import { buildRequestSignature, type Fields } from '@/core/net/signing'
import type { BackendOptions } from './backend'
import { startBackend } from './testing/startBackend'

const folder = mkdtempSync(join(tmpdir(), 'backend-'))
let stateFolder: string
let backend: Awaited<ReturnType<typeof startBackend>>
let address: string
let log: string[]
/**
 * The backend reads this variable through a closure, so `now += day` takes effect at its next look
 * at the clock. Requests are signed with the same time.
 */
let now: number

const minute = 60_000
const day = 24 * 60 * minute

/**
 * Stops the backend that ran before and starts one on the current `stateFolder`, so a second call
 * within a test is a restart that keeps the children. The log starts empty again: a code sent
 * before the restart can no longer be read from it.
 */
async function start(options: Partial<BackendOptions> = {}): Promise<void> {
  backend?.stop()
  // A new array takes the place of the old one, and the callback below looks up `log` at each
  // call, so its lines go to the new array.
  log = []
  backend = await startBackend({ stateFolder, now: () => now, log: line => log.push(line), ...options })
  address = backend.address
}

beforeEach(async () => {
  // Fixed to a Monday morning because the tests of the plan count weekdays from here: one day on
  // is Tuesday, two days on is Wednesday.
  now = Date.parse('2026-05-04T09:00:00+08:00') // a Monday
  stateFolder = mkdtempSync(join(folder, 'state-'))
  await start()
})

// Each test makes its state folder inside `folder`, so removing that one folder clears up after
// all of them.
afterAll(() => {
  backend.stop()
  rmSync(folder, { recursive: true })
})

interface Reply {
  status: number
  msg?: string
  // biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
  result?: any
}

/**
 * Sends one signed request. By default `question` is random, which makes every call a new
 * question; a test that repeats a request passes the same one twice. `from` lets a test play
 * several homes on one machine. In the reply, `status` is the number within the JSON body and
 * `http` that of the response itself.
 */
async function ask(
  method: string,
  path: string,
  fields: Fields = {},
  token = '',
  question = `${Math.random()}`,
  from = '1.1.1.1',
): Promise<Reply & { http: number }> {
  // The signature covers the very fields that are sent, so a test that wants a mismatch has to
  // sign by itself.
  const signed = buildRequestSignature(fields, { appVersion: '1.0.0_1', nn: 7, tt: now }, 'stand-in')
  const authorization = token ? `bearer ${token}` : 'TOKEN'
  const headers = { ...signed, authorization, 'Idempotency-Key': question, 'X-Forwarded-For': from }
  // A missing value goes out as an empty text; without the `??`, the server would get the word
  // "undefined".
  const form = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, `${value ?? ''}`]))
  const reply =
    method === 'GET'
      ? await fetch(`${address}${path}?${form}`, { headers })
      : await fetch(`${address}${path}`, { method, headers, body: form })
  return { ...((await reply.json()) as Reply), http: reply.status }
}

/**
 * Backstage requests are plain JSON, without signature or token. Tests use them to provoke faults
 * and to open a session without a code.
 */
const develop = (path: string, body: object) =>
  fetch(`${address}/dev/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  }).then(reply => reply.json() as Promise<Reply>)

const phone = '13800000001'
/**
 * Takes the newest message, as several may have been sent. If none was sent since the last start,
 * the result is an empty text rather than an error.
 */
const codeInLog = () => /code is (\d{6})/.exec(log.findLast(line => line.includes('SMS')) ?? '')?.[1] ?? ''
const signIn = (code: string, more: Fields = {}) => ask('POST', '/v1/login/app', { account: phone, code, ...more })

/**
 * The extra fields go only with the sign-in: a `uuid` there names the tablet whose guest is to be
 * taken over.
 */
async function signInWithNewCode(more: Fields = {}): Promise<Reply> {
  await ask('POST', '/v1/sms/sendCodeForApp', { phone })
  return signIn(codeInLog(), more)
}

describe('signing in', () => {
  test('only the right code opens the door, and only for five minutes', async () => {
    expect((await signIn('123456')).msg).toBe('请先获取验证码')
    await ask('POST', '/v1/sms/sendCodeForApp', { phone })
    const code = codeInLog()
    // The code could by chance be the very one picked as wrong, so a second choice stands ready.
    // The same holds for the guesses below.
    const wrong = code === '000000' ? '111111' : '000000'
    expect((await signIn(wrong)).msg).toBe('验证码错误')
    now += 6 * minute
    expect((await signIn(code)).msg).toBe('验证码已过期，请重新获取')
    expect(await signInWithNewCode()).toMatchObject({
      result: { thirdAccountType: 'PHONE', accessToken: expect.any(String) },
    })
    // The log still shows the code that has just worked, but it is used up: the answer is the same
    // as if none had been asked for.
    expect((await signIn(codeInLog())).msg).toBe('请先获取验证码')

    await ask('POST', '/v1/sms/sendCodeForApp', { phone })
    const next = codeInLog()
    // Five wrong guesses use the code up, so that afterwards even the right one is refused.
    for (let guess = 0; guess < 5; guess++) await signIn(next === '000000' ? '111111' : '000000')
    expect((await signIn(next)).msg).toBe('验证码错误次数过多，请重新获取')
  })

  test('a parent whose messages are late asks again, uses the first that comes, and may mistype', async () => {
    await ask('POST', '/v1/sms/sendCodeForApp', { phone })
    const first = codeInLog()
    // Four more requests, a minute apart, make the first code four minutes old. It must still work
    // then, although newer ones exist.
    for (let request = 0; request < 4; request++) {
      now += minute
      await ask('POST', '/v1/sms/sendCodeForApp', { phone })
    }
    // Four slips stay one below the five that use up a code, so the sign-in that follows can
    // succeed.
    for (let slip = 0; slip < 4; slip++) expect((await signIn('no')).msg).toBe('验证码错误')
    expect((await signIn(first)).status).toBe(0)
  })

  // Asks for a code if none is given, otherwise signs in with it. `undefined` as the question
  // keeps the random default, so each call counts as a new request. The parameter hides the
  // backend's `address` only in here; `ask` still uses the outer one.
  const from = (address: string, code?: string) =>
    code === undefined
      ? ask('POST', '/v1/sms/sendCodeForApp', { phone }, '', undefined, address)
      : ask('POST', '/v1/login/app', { account: phone, code }, '', undefined, address)

  test('whoever guesses or asks for codes without end has to wait, and the parent signs in all the same', async () => {
    for (let guess = 0; guess < 30; guess++) {
      await from('6.6.6.6')
      // The pattern fits both the plain message and the longer ones about too many errors, so it
      // holds before and after the limit is reached.
      expect((await from('6.6.6.6', 'wrong')).msg).toMatch(/验证码错误/)
    }
    expect((await from('6.6.6.6')).msg).toBe('获取验证码太频繁，请一小时后再试')
    // The right code does not help here: the address itself is shut out for an hour, whatever it
    // sends.
    expect((await from('6.6.6.6', codeInLog())).msg).toBe('验证码错误次数过多，请一小时后再试')
    now += minute
    await from('1.1.1.1')
    // Five strangers with five guesses each make 25 wrong ones against the same phone, from
    // addresses that are not yet shut out themselves.
    for (const stranger of [2, 3, 4, 5, 6])
      for (let guess = 0; guess < 5; guess++) await from(`9.9.9.${stranger}`, 'no')
    expect((await from('9.9.9.9', codeInLog())).msg).toBe('验证码错误次数过多，请重新获取')
    // The same code that was just refused to a stranger works from the address that asked for it.
    // Without this difference, anyone could keep the parent out by guessing wrong.
    expect((await from('1.1.1.1', codeInLog())).status).toBe(0)

    const messages = log.filter(line => line.includes('SMS')).length
    // A hundred requests, each from a new address and half a minute apart, fill fifty minutes. No
    // address reaches a limit of its own, so the twelve messages counted below are the limit for
    // the phone.
    for (let request = 0; request < 100; request++) {
      await from(`7.7.7.${request}`)
      now += minute / 2
    }
    expect(log.filter(line => line.includes('SMS')).length - messages).toBe(12)
    // No further message is sent, but the code of the newest one still works.
    expect((await from('1.1.1.1')).status).toBe(0)
    expect((await from('1.1.1.1', codeInLog())).status).toBe(0)
    // Just over an hour later, the address that was shut out above may ask again.
    now += 61 * minute
    expect((await from('6.6.6.6')).status).toBe(0)

    // All of these addresses belong to one home.
    for (let device = 1; device < 8; device++) {
      now += minute
      await from(`2001:db8::${device}`)
    }
    // Seven addresses with the same front part have used up the requests together, so the eighth
    // is refused though it has never asked before.
    expect((await from('2001:db8::8')).msg).toBe('获取验证码太频繁，请一小时后再试')
  })

  test('however many guess together, they have thirty guesses in an hour', async () => {
    let guesses = 0
    for (let stranger = 0; stranger < 60; stranger++) {
      await from(`8.8.8.${stranger}`)
      for (let guess = 0; guess < 6; guess++)
        if ((await from(`8.8.8.${stranger}`, 'no')).msg === '验证码错误') guesses++
      // Sixty strangers at half a minute each take thirty minutes, so all guesses fall within one
      // hour.
      now += minute / 2
    }
    // The lower bound shows that guesses were really judged, as a server that refused everything
    // would also stay below thirty. Only the short message counts as a guess; the longer ones mean
    // that the code was not looked at.
    expect(guesses).toBeGreaterThan(9)
    expect(guesses).toBeLessThanOrEqual(30)
    // The price of the common limit: the parent, who asked for no code from this address in this
    // test, is refused as well until the hour is over.
    expect((await from('1.1.1.1', codeInLog())).status).not.toBe(0)
    now += 61 * minute
    await from('1.1.1.1')
    expect((await from('1.1.1.1', codeInLog())).status).toBe(0)
  })

  test('until a child chooses a level, it has that of its age', async () => {
    const { accessToken } = (await signInWithNewCode()).result
    // Both ages are saved for the same child, one after the other, so the second round also shows
    // that the level follows a changed age.
    for (const [ageRange, planIsAdvanced] of [
      ['8-12岁', true],
      ['3-6岁', false],
    ] as const) {
      await ask('POST', '/v1/stuInfo/saveAge', { ageRange, engLevel: '零基础' }, accessToken)
      const { result } = await ask('GET', '/v1/stuLesson2/courseList', {}, accessToken)
      expect(result).toMatchObject({ planLevel: 1, planIsAdvanced })
    }
  })

  test('a token ends, is renewed, and opens nothing when it was changed', async () => {
    const { accessToken, refreshToken } = (await signInWithNewCode()).result
    expect((await ask('GET', '/v1/stuInfo/getInfo', {}, accessToken)).http).toBe(200)
    // One more character at the end is enough to spoil the token. The HTTP status 802 stands for a
    // token that no longer opens anything, here and below.
    expect((await ask('GET', '/v1/stuInfo/getInfo', {}, `${accessToken}x`)).http).toBe(802)
    now += 8 * day
    expect((await ask('GET', '/v1/stuInfo/getInfo', {}, accessToken)).http).toBe(802)
    // The answer is lost, and the app asks for a new token again the next day.
    await ask('POST', '/v1/login/refreshToken', { refreshToken })
    now += day
    const renewed = (await ask('POST', '/v1/login/refreshToken', { refreshToken })).result
    expect((await ask('GET', '/v1/stuInfo/getInfo', {}, renewed.accessToken)).http).toBe(200)
    // The new access token has been used by now, so the app has surely received it, and the old
    // refresh token is refused.
    expect((await ask('POST', '/v1/login/refreshToken', { refreshToken })).http).toBe(802)
    now += 100 * day
    // `renewed` holds a refresh token that was never used, but after a hundred days that has ended
    // too.
    expect((await ask('POST', '/v1/login/refreshToken', renewed)).http).toBe(802)
  })

  test('what a guest has learnt goes on under the phone, also beside what the phone had', async () => {
    // Called twice with the same `uuid`, this goes on as the same guest: the second tablet's guest
    // does lesson 1 first and lesson 2 later.
    const guest = async (uuid: string, lessonId: number) => {
      const { accessToken } = (await ask('POST', '/v1/login/appGuest', { uuid })).result
      await finish(lessonId, accessToken)
      return accessToken
    }
    const read = (progress: number, token: string) =>
      ask('PUT', '/v1/pictureBook/updateProgress', { stuPicBookId: 1, progress }, token)
    const done = async (token: string) => (await ask('GET', '/v1/stuLesson2/finishCourseCount', {}, token)).result

    await guest('first tablet', 1)
    const bound = (await signInWithNewCode({ uuid: 'first tablet' })).result
    expect(bound).toMatchObject({ thirdAccountType: 'PHONE', customer: { totalScore: 20 } })
    expect(await done(bound.accessToken)).toEqual({ enlightenCount: 1, advancedCount: 0 })
    // The tablet alone no longer opens the account.
    expect((await ask('POST', '/v1/login/appGuest', { uuid: 'first tablet' })).result.id).not.toBe(bound.id)

    await guest('second tablet', 1)
    await read(40, bound.accessToken)
    // The account has read 40 of the book and the guest 100; after the merge the higher number has
    // to stand.
    await read(100, await guest('second tablet', 2))
    const merged = (await signInWithNewCode({ uuid: 'second tablet' })).result
    expect(merged.id).toBe(bound.id)
    expect(await done(merged.accessToken)).toEqual({ enlightenCount: 2, advancedCount: 0 })
    const { pictureBookPage } = (await ask('GET', '/v1/pictureBook/newPage', {}, merged.accessToken)).result
    expect(pictureBookPage.content[0].stuPictureBook.progress).toBe(100)
    // Both the guest and the account had done lesson 1, and it is paid once.
    expect(merged.customer.totalScore).toBe(40)
  })
})

test('a guest who signs in to an account of old: the better of both stays, in everything, and counts once', async () => {
  const guest = (await ask('POST', '/v1/login/appGuest', { uuid: 'tablet' })).result
  const own = (await signInWithNewCode()).result
  const as = ({ accessToken }: Reply['result']) => ({
    post: (path: string, fields: Fields, question?: string) => ask('POST', path, fields, accessToken, question),
    get: async (path: string, fields: Fields = {}) => (await ask('GET', path, fields, accessToken)).result,
  })
  // Leaves a recording with a score: the first request reports the score and gets a token for the
  // key, the second uploads the file with it. The key begins with the child's number, which
  // matters when the recording changes hands.
  const read = async (child: Reply['result'], text: string, score: number) => {
    const key = `${child.id}_1_200_${text}.mp3`
    const { token } = (await as(child).post('/v1/qiniu/mp3UpToken', { lessonId: 1, key, score })).result
    const body = new FormData()
    for (const [name, value] of Object.entries({ token, key, file: new File([text], key) })) body.set(name, value)
    await fetch(`${address}/storage`, { method: 'POST', body })
  }
  const game = { point: 10, readingRightCount: 10 }
  const step = { jctbUnitId: 13104, module: 'COURSE_LISTEN', moduleIndex: 1 }
  await as(own).post('/v1/userCourse/updateLatestCourse', { courseId: 151 })
  await read(own, 'better', 90)
  await read(own, 'worse', 10)
  await as(own).post('/v1/userCourse/settleGame', game)

  now += day
  // The guest reads a day later, once worse and once better than the account. So neither "the
  // newer wins" nor "the account wins" would pass; only the higher score does.
  await read(guest, 'better', 20)
  await read(guest, 'worse', 80)
  await read(guest, 'new', 70)
  await as(guest).post('/v1/userCourse/settleGame', game)
  await as(guest).post('/v1/stuBookInfo/settle', step, 'step')
  await as(guest).post('/v1/StuVideo/stuShowUpdate', { stuShowId: 2, enjoy: true })
  await as(guest).post('/v1/userCourse/settleCourseV2', { courseId: 152, readingRightCount: 10 })
  await as(guest).post('/v1/userCourse/updateLatestCourse', { courseId: 152 })

  const merged = (await signInWithNewCode({ uuid: 'tablet' })).result
  const { post, get } = as(merged)
  // The guest's tablet never got an answer to this request, and sends it again.
  await post('/v1/stuBookInfo/settle', step, 'step')
  const { addExpValue, currentUserExp } = (await post('/v1/userCourse/settleCourseV2', { courseId: 10010 })).result
  expect(merged.id).toEqual(own.id)
  // Four settlements of thirty each: a game of the account, and a game, a step and a course of the
  // guest. The step that was sent again under its old question number adds nothing, although it
  // now comes with the account's token.
  expect(currentUserExp).toBe(4 * 30)
  expect(addExpValue).toBe(0)
  const voices = await get('/v1/lessonMp3/getBookMp3List', { pictureBookId: 1 })
  // The guest's recordings appear under the account's number: 90 is the account's own, while 80
  // and 70 came with the guest.
  expect(Object.fromEntries(voices.map(({ key, score }: Fields) => [key, score]))).toEqual({
    [`${own.id}_1_200_better.mp3`]: 90,
    [`${own.id}_1_200_worse.mp3`]: 80,
    [`${own.id}_1_200_new.mp3`]: 70,
  })
  expect((await get('/v1/StuVideo/stuShowPage')).content[1].isEnjoy).toBe(1)
  // For the place on the map the later choice stands: the guest's was made a day after the
  // account's.
  expect((await get('/v1/userCourse/courseList')).latestCourseId).toBe(152)
})

test('a question that is asked again because the answer was cut off is answered, and done once', async () => {
  await ask('POST', '/v1/sms/sendCodeForApp', { phone })
  await develop('faults', { path: '/v1/login/app', kind: 'cut', times: 1 })
  // Both calls carry the same question number and the same code. The first call uses up the code
  // before its answer is cut off, so the second can only succeed if the server remembers the
  // answer.
  const login = () => ask('POST', '/v1/login/app', { account: phone, code: codeInLog() }, '', 'question 1')
  await expect(login()).rejects.toThrow()
  expect(await login()).toMatchObject({ status: 0, result: { thirdAccountType: 'PHONE' } })
})

test('the same number with another question is another question, and an answer is never forgotten', async () => {
  let token = (await signInWithNewCode()).result.accessToken
  // The question number is the same for every call, so only the fields tell one question from
  // another. The time is in seconds: 3600 make one hour.
  const learn = (spendTime: number, appVersion = '1.0.0_1') =>
    ask('POST', '/v1/eventLog/saveEvent', { event: 'learn', spendTime, appVersion }, token, 'question 1')
  const hours = async () => (await ask('GET', '/v1/userStudent/userInfo', {}, token)).result.onlineHour
  await learn(3600)
  await learn(3600)
  await start()
  await learn(3600)
  expect(await hours()).toBe(1)
  await learn(3599)
  await learn(3598)
  // 3600 + 3599 + 3598 are 10797 seconds, three short of three hours, and only full hours count.
  // If any of them were counted twice, the result would be at least 3.
  expect(await hours()).toBe(2)
  // The tablet lay in a drawer for a hundred days, and has a new version of the app by now.
  now += 100 * day
  token = (await develop('session', { phone })).result.accessToken
  await ask('POST', '/v1/stuInfo/updatePage', { page: '/home_stage' }, token)
  // Another token and another app version do not make these new questions: they are recognised,
  // and the sum stays as it was.
  for (const spendTime of [3600, 3599, 3598]) await learn(spendTime, '2.0.0_2')
  expect(await hours()).toBe(2)
})

test('backstage requests are for this machine alone, and only where they are switched on', async () => {
  // Uses `request` from Node because a test here sets the `host` header itself. The response is
  // needed only for its status.
  const status = (headers: Record<string, string>) =>
    new Promise<IncomingMessage>(done => {
      const all = { 'content-type': 'application/json', ...headers }
      request(`${address}/dev/session`, { method: 'POST', headers: all }, done).end(JSON.stringify({ phone }))
    }).then(({ statusCode }) => statusCode)
  expect(await status({ origin: address })).toBe(200)
  // A web page can point a host name of its own at this machine; behind a web server every request comes from this
  // machine.
  const elsewhere = 'elsewhere.example'
  expect(await status({ host: elsewhere })).toBe(403)
  expect(await status({ origin: `https://${elsewhere}` })).toBe(403)
  // Even a header that names this machine is refused: that it is there at all shows that the
  // request was passed on.
  expect(await status({ 'x-forwarded-for': '127.0.0.1' })).toBe(403)
  expect(await status({ forwarded: 'for=8.8.8.8' })).toBe(403)
  await start({ backstage: false })
  // Switched off, the path answers as if it did not exist, rather than with the 403 of a refusal.
  expect(await status({})).toBe(404)
})

test('a request that was changed on its way is refused', async () => {
  const signed = buildRequestSignature({ phone }, { appVersion: '1.0.0_1', nn: 7, tt: now }, 'stand-in')
  // The signature was made for another number than the one in this body, so the two no longer fit.
  // The log shows below that no message went out either.
  const body = new URLSearchParams({ phone: '13900000000' })
  const reply = await fetch(`${address}/v1/sms/sendCodeForApp`, { method: 'POST', headers: signed, body })
  expect(reply.status).toBe(806)
  expect(log.join()).not.toContain('code is')
})

interface LessonScore {
  status: number
  stage: number
  score: number
}

/**
 * Reports the four stages of a lesson with one point each; stage ids are the lesson's number with
 * the stage behind it, so lesson 2 has 21 to 24. `at` goes only into the question number, in base
 * 36: that is how a late report tells when the lesson was done.
 */
async function finish(lessonId: number, token: string, at = now): Promise<void> {
  for (const stage of [1, 2, 3, 4]) {
    await ask(
      'POST',
      '/v1/stuLesson2/completeAndQuiz',
      { lessonId, lessongStageId: lessonId * 10 + stage, score: 1 },
      token,
      `${at.toString(36)}-${Math.random()}`,
    )
  }
}

describe('the home', () => {
  // Gives the level first and then the state of its courses, so index 1 is the first course and
  // index 2 the second.
  const locks = async (token: string) => {
    const { levelId, courseList } = (await ask('GET', '/v1/stuLesson2/courseList', {}, token)).result
    return [levelId, ...courseList.map((course: { lockStatus: string }) => course.lockStatus)]
  }

  test('goes on with the child: a finished course opens the next, a finished level the next level', async () => {
    const { accessToken: token } = (await signInWithNewCode()).result
    const later = 'LOCKED_PRE_UNFINISH'
    expect(await locks(token)).toEqual([1, 'STUDYING', later, later, later, later, later])
    await finish(1, token)
    await finish(1, token) // The same lesson is reported twice, and counted once.
    expect(await locks(token)).toEqual([1, 'DONE', 'STUDYING', later, later, later, later])
    expect((await ask('GET', '/v1/userStudent/userInfo', {}, token)).result.customer.totalScore).toBe(20)
    for (const lesson of [2, 3, 4, 5, 6]) await finish(lesson, token)
    // With all six courses of level 1 done, the list is that of level 2, with its first course
    // open.
    expect((await locks(token)).slice(0, 3)).toEqual([2, 'STUDYING', later])
    // Nothing is left to learn on level 1: the parent is told so, and the plan stays as it was.
    const plan = { levelId: 1, planCourseNum: 1, planWeekDays: 1111111 }
    expect((await ask('POST', '/v1/stuLesson2/updatePlan', plan, token)).msg).toMatch('已经全部学完')
  })

  test('keeps to the plan: so many courses a day, on its days', async () => {
    const { accessToken: token } = (await signInWithNewCode()).result
    // The digits of `planWeekDays` are days, read from the right and beginning with Monday: 101
    // has Monday and Wednesday, and 1111111 has the whole week.
    const plan = { isAdvanced: false, levelId: 1, planCourseNum: 1, planWeekDays: 101 } // Monday and Wednesday
    await ask('POST', '/v1/stuLesson2/updatePlan', plan, token)
    await finish(1, token)
    // The one course of this Monday is done, so the second has to wait. On Tuesday the reason
    // changes, as the plan leaves that day out, and on Wednesday the course opens.
    expect((await locks(token))[2]).toBe('LOCKED_FULL_TODAY')
    now += day
    expect((await locks(token))[2]).toBe('LOCKED_NO_PLAN')
    now += day
    expect((await locks(token))[2]).toBe('STUDYING')
    // This lesson was done last night, and is reported only now: today's course is still open for the child.
    await finish(2, token, now - day / 2)
    expect((await locks(token))[3]).toBe('STUDYING')
  })

  test('the island of the youngest opens and closes its lessons as the jetty does', async () => {
    const { accessToken: token } = (await signInWithNewCode()).result
    const lessons = async () => {
      const units = (await ask('GET', '/v1/lesson/lessonProgress', { levelId: 1 }, token)).result
      // A lesson without a `stuLesson` is not yet the child's turn. One that has it may still open
      // later, which the last element tells.
      return units[0].lessonList.map(({ stuLesson: own, openDate }: { stuLesson?: LessonScore; openDate: number }) =>
        own ? [own.status, own.stage, own.score, openDate <= now] : 'waits',
      )
    }
    expect(await lessons()).toEqual([[0, 0, 0, true], 'waits', 'waits'])
    const plan = { isAdvanced: false, levelId: 1, planCourseNum: 1, planWeekDays: 101 } // Monday and Wednesday
    await ask('POST', '/v1/stuLesson2/updatePlan', plan, token)
    await finish(1, token)
    // Four stages of one point give stage 4 and score 4. The second lesson is already prepared,
    // but its date is Wednesday, so it becomes open only when the clock moves two days.
    expect(await lessons()).toEqual([[1, 4, 4, true], [0, 0, 0, false], 'waits'])
    now += 2 * day
    expect(await lessons()).toEqual([[1, 4, 4, true], [0, 0, 0, true], 'waits'])
  })

  test('the course map opens where the child was last, and tells the same of each course; so does the board', async () => {
    const { accessToken: token } = (await signInWithNewCode()).result
    const map = async (asked = {}) => {
      const { latestCourseId, courseList } = (await ask('GET', '/v1/userCourse/courseList', asked, token)).result
      const [first, second] = courseList
      return [latestCourseId, first.levelId, first.courseStatus, first.star, second.courseStatus]
    }
    expect(await map()).toEqual([null, 1, 'LOCKED', null, 'LOCKED'])
    const plan = { isAdvanced: true, levelId: 1, planCourseNum: 3, planWeekDays: 1111111 }
    await ask('POST', '/v1/stuLesson2/updatePlan', plan, token)
    await finish(151, token)
    expect(await map({ courseId: 10010 })).toEqual([null, 1, 'REVIEW_DONE', 3, 'START'])
    await ask('POST', '/v1/userCourse/updateLatestCourse', { courseId: 191 }, token)
    // Without a wish, the map opens at the level of the latest course, here level 2. A `levelId`
    // in the request goes before that, but `latestCourseId` stays the same.
    expect(await map()).toEqual([191, 2, 'LOCKED', null, 'LOCKED'])
    expect(await map({ levelId: 1 })).toEqual([191, 1, 'REVIEW_DONE', 3, 'START'])

    const board = async (levelId: number) =>
      (await ask('GET', '/v1/stuCourse/courseList', { levelId }, token)).result
        .slice(0, 2)
        .map((card: Record<string, unknown>) => [card.courseNo, card.progressStatus, card.isStudying])
    // The board has its own words for the states that the map calls `REVIEW_DONE`, `START` and
    // `LOCKED`.
    expect(await board(1)).toEqual([
      [1, 'done', 'N'],
      [2, 'CAN_START', 'Y'],
    ])
    expect((await board(2))[0]).toEqual([31, 'locked', 'N'])
  })
})

test('a restart keeps everybody, and a broken file harms only its own child, whose number nobody gets', async () => {
  const { accessToken, id } = (await signInWithNewCode()).result
  await finish(1, accessToken)
  const accounts = join(stateFolder, 'accounts')
  // Half a JSON object, as a write that broke off would leave it, under a number higher than that
  // of the child above.
  writeFileSync(join(accounts, '20000.json'), '{"id":20')
  await start()
  expect((await ask('GET', '/v1/stuLesson2/finishCourseCount', {}, accessToken)).result.enlightenCount).toBe(1)
  // The unreadable file is renamed rather than deleted, so its content can still be looked at, and
  // the other child's file stays as it was.
  expect(readdirSync(accounts).sort()).toEqual([`${id}.json`, '20000.json.unreadable'])
  expect(log.join()).toContain('CHILD 20000 IS MISSING')
  // The next number is counted from the broken file too. Otherwise a new child could get the
  // number of the missing one.
  expect((await ask('POST', '/v1/login/appGuest', { uuid: 'new' })).result.id).toBe(20_001)
})

// The first two scores become `Infinity` as numbers, which JSON can only write as `null`. The two
// counts of the quiz are finite by themselves, but their sum overflows to `Infinity`. The last two
// are texts of excessive length.
test.each([
  ['PUT', '/v1/pictureBook/updateScore', { stuPicBookId: 1, score: 'Infinity' }],
  ['PUT', '/v1/pictureBook/updateScore', { stuPicBookId: 1, score: '1e999' }],
  ['POST', '/v1/userCourse/settleQuiz', { courseId: 157, listeningRightCount: 1e308, readingRightCount: 1e308 }],
  ['POST', '/v1/stuInfo/saveInfo', { name: 'A'.repeat(1950) }],
  ['POST', '/v1/userStudent/saveFeedback', { product: 'a', kind: 'b', story: 'c'.repeat(300_000) }],
])('what no honest app sends is refused, and harms nobody: %s %s', async (method, path, fields) => {
  const { accessToken } = (await signInWithNewCode()).result
  const before = readdirSync(join(stateFolder, 'accounts'))
  expect((await ask(method, path, fields, accessToken)).status).toBe(1)
  // The restart reads the account from disk again: had the request spoilt the file, the child
  // would be missing and the file renamed.
  await start()
  expect((await ask('GET', '/v1/stuInfo/getInfo', {}, accessToken)).http).toBe(200)
  expect(readdirSync(join(stateFolder, 'accounts'))).toEqual(before)
})

// The first run makes the lesson's pictures and voices.
test('the files of a lesson are what the list says, also when the first host is dead', {
  timeout: 60_000,
}, async () => {
  const { accessToken } = (await develop('session', { phone, state: 'new' })).result
  const lesson = { lessonId: 152, localVersion: -1 }
  const { resourceList } = (await ask('GET', '/v1/lesson/resourceList', lesson, accessToken)).result
  expect(resourceList.length).toBeGreaterThan(10)
  // Only the first path goes dead; the same files remain under `/resources-2/`, where the app can
  // turn to instead.
  await develop('faults', { path: '/resources/', kind: 'unreachable' })
  const [{ fileUrl, fileHash, fileSize }] = resourceList
  await expect(fetch(`${address}/resources/${fileUrl}`)).rejects.toThrow()
  const bytes = Buffer.from(await (await fetch(`${address}/resources-2/${fileUrl}`)).arrayBuffer())
  expect(bytes.length).toBe(fileSize)
  expect(createHash('md5').update(bytes).digest('hex')).toBe(fileHash)
  // Asks for the last ten bytes only, as a download that goes on after a break does. Status 206
  // says that just this part is sent.
  const rest = await fetch(`${address}/resources-2/${fileUrl}`, { headers: { Range: `bytes=${fileSize - 10}-` } })
  expect(rest.status).toBe(206)
  expect(Buffer.from(await rest.arrayBuffer())).toEqual(bytes.subarray(-10))
})

test('a recording is stored once, under the key that its token was given for, and nowhere else', async () => {
  const { accessToken, id } = (await signInWithNewCode()).result
  // The key tries to climb out of the recordings into the accounts. The list at the end shows that
  // only its last part, `hello.mp3`, names the file, within the child's own folder.
  const key = 'qyv_voices/../../accounts/hello.mp3'
  const { token } = (await ask('POST', '/v1/qiniu/mp3UpToken', { lessonId: 1, key, score: 80 }, accessToken)).result
  const upload = async (given: Record<string, string>) => {
    const body = new FormData()
    for (const [name, value] of Object.entries(given)) body.set(name, value)
    body.set('file', new File(['voice'], 'hello.mp3'))
    return (await fetch(`${address}/storage`, { method: 'POST', body })).status
  }
  expect(await upload({ token: 'guessed', key })).toBe(401)
  expect(await upload({ token, key: 'other.mp3' })).toBe(401)
  expect(await upload({ token, key })).toBe(200)
  // The same token and key that have just worked are refused the second time, so a token is good
  // for one upload.
  expect(await upload({ token, key })).toBe(401)
  // A form with so many parts would block the server while it is read.
  expect(await upload(Object.fromEntries(Array.from({ length: 200 }, (_, field) => [`${field}`, ''])))).toBe(400)
  expect(readdirSync(join(stateFolder, 'recordings'), { recursive: true })).toEqual([
    `${id}`,
    join(`${id}`, 'hello.mp3'),
  ])
})

test('only the code removes a child, with its recordings, and nobody gets its number', async () => {
  const { accessToken, id } = (await signInWithNewCode()).result
  const recordings = join(stateFolder, 'recordings', `${id}`)
  // Made by hand, as this child has recorded nothing, so that there is a folder to remove.
  mkdirSync(recordings, { recursive: true })
  const remove = (code?: string) => ask('PUT', '/v1/userStudent/delete', { code }, accessToken)
  expect((await remove()).msg).toBe('请先获取验证码')
  await ask('POST', '/v1/sms/sendCodeForApp', { phone })
  expect((await remove(codeInLog())).status).toBe(0)
  // Looks through the whole state folder, so neither the account nor the recordings may leave a
  // file or folder with the number in its name.
  expect(readdirSync(stateFolder, { recursive: true }).join()).not.toContain(`${id}`)
  await start()
  // The same phone now gets a new child. The restart matters: with no file left that bears the old
  // number, the server must still know that it was given out.
  expect((await signInWithNewCode()).result.id).toBe(id + 1)
})
