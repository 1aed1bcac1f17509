import { afterEach, beforeEach, expect, test } from 'vitest'
import { buildRequestSignature } from '@/core/net/signing'
import { albums, type WordPack, words, wordsOf } from '../content'
import { day } from '../model/days'
import { startBackend } from '../testing/startBackend'
import { askWord } from './questions'

const phone = '13800000001'
let backend: Awaited<ReturnType<typeof startBackend>>
let token: string
const now = Date.parse('2026-05-04T09:00:00+08:00')

beforeEach(async () => {
  backend = await startBackend({ now: () => now })
  token = (await send('/dev/session', { phone, state: 'new' })).accessToken
})
afterEach(() => backend.stop())

// biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
type Reply = any

async function send(path: string, body: object): Promise<Reply> {
  const signed = buildRequestSignature({ ...body }, { appVersion: '1.0.0_1', nn: 7, tt: now }, 'stand-in')
  const headers = { ...signed, 'content-type': 'application/json', Authorization: `bearer ${token}` }
  return answered(await fetch(backend.address + path, { method: 'POST', headers, body: JSON.stringify(body) }))
}

async function get(path: string, fields: Record<string, number> = {}): Promise<Reply> {
  const signed = buildRequestSignature(fields, { appVersion: '1.0.0_1', nn: 7, tt: now }, 'stand-in')
  const query = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, `${value}`]))
  return answered(
    await fetch(`${backend.address}${path}?${query}`, { headers: { ...signed, Authorization: `bearer ${token}` } }),
  )
}

async function answered(response: Response): Promise<Reply> {
  const reply = (await response.json()) as { status: number; result: Reply }
  expect(reply).toMatchObject({ status: 0 })
  return reply.result
}

const home = (packTemplateId?: number) => get('/v1/userWordPack/wordHome', packTemplateId ? { packTemplateId } : {})
const letPass = (days: number) => send('/dev/days', { phone, days })
const recordOf = (packId: number) => get('/v1/srs/getSrsRecordList', { packId, size: 10_000 })
const daysFromNow = (dueDate: number) => Math.floor((dueDate * 1000 - Date.parse('2026-05-04T00:00:00+08:00')) / day)

interface Item {
  uuid: string
  quiz?: { skill_type: string }
}

let moment = 0

/**
 * Plays a game as the app does: answers its questions, and goes on as long as there are more. Gives the words that were
 * asked.
 */
async function play(game: string, fields: object, isRight: (word: string) => boolean): Promise<string[]> {
  const ids: string[] = []
  let round = await send(`/v1/srs/${game}`, { roundNumber: 1, ...fields })
  while (round.stages.length) {
    const wordResults = round.stages.flatMap(({ type, scripts }: { type: string; scripts: Item[] }) =>
      scripts.map(({ uuid, quiz }) => {
        if (type === 'challenge') ids.push(uuid)
        const result = type === 'challenge' ? isRight(uuid) : 1
        const dimension = quiz?.skill_type.toLowerCase() ?? 'reading'
        return { wordUuid: uuid, results: [{ mode: type, result, dimension, timestamp: now + moment++ }] }
      }),
    )
    const previousRoundData = { sessionId: '', wordResults, unfinishedWords: {} }
    round = await send(`/v1/srs/${game}`, { roundNumber: round.roundNumber, ...fields, previousRoundData })
  }
  return [...new Set(ids)]
}

test('in sixty days every word comes back on its day, and none is lost', { timeout: 180_000 }, async () => {
  const due = new Map<string, number>()
  const packs = albums.flatMap(album => album.packs)
  const begun = new Set<WordPack>()
  let answers = 0
  const mostlyRight = () => ++answers % 10 !== 0
  for (let today = 0; today < 60; today++) {
    const expected = [...due].filter(([, day]) => day <= today).map(([id]) => id)
    expect((await home()).reviewableCount).toBe(expected.length)
    const reviewed: string[] = []
    for (let more = expected.length; more > 0; more -= 20)
      reviewed.push(...(await play('generateReview', {}, mostlyRight)))
    expect(reviewed.sort()).toEqual(expected.sort())

    const next = packs.find(({ wordIds }) => !wordIds.every(id => due.has(id)))!
    begun.add(next)
    reviewed.push(...(await play('generateWordPack', { packTemplateId: next.id, stuPackId: next.id }, mostlyRight)))
    const changed = [...begun].filter(({ wordIds }) => wordIds.some(id => reviewed.includes(id)))
    const records = await Promise.all(changed.map(({ id }) => recordOf(id)))
    for (const [index, pack] of changed.entries()) {
      const dates = new Map<string, number>()
      for (const { word, dueDate } of records[index].worlist) dates.set(word, daysFromNow(dueDate))
      for (const { id, en } of wordsOf(pack)) if (dates.has(en)) due.set(id, dates.get(en)!)
    }
    expect(Math.min(...due.values())).toBeGreaterThan(today)
    await letPass(1)
  }
  expect(due.size).toBeGreaterThan(400)
})

test('a wrong word comes back the next day, the others a day later; a report that is sent again changes nothing', async () => {
  const [{ packs }] = albums as [(typeof albums)[0]]
  const [pack] = packs as [(typeof packs)[0]]
  const packTemplateId = pack.id
  const first = await send('/v1/srs/generateWordPack', { packTemplateId, roundNumber: 1 })
  expect(first.stages.map(({ type, scripts }: { type: string; scripts: Item[] }) => [type, scripts.length])).toEqual([
    ['flow', 10],
    ['challenge', 10],
    ['challenge', 3],
  ])
  const [slow = '', ...others] = pack.wordIds.slice(0, 10)
  const answer = (wordUuid: string, mode: string, result: boolean, timestamp: number) => ({
    wordUuid,
    results: [{ mode, result, dimension: 'reading', timestamp }],
  })
  const report = (wordResults: object[]) =>
    send('/v1/srs/generateWordPack', { packTemplateId, roundNumber: 2, previousRoundData: { wordResults } })
  const taught = [slow, ...others].map(id => answer(id, 'flow', true, 1))
  const lost = [...taught, answer(slow, 'challenge', false, 2), answer('no such word', 'challenge', true, 2)]
  expect((await report(lost)).stages).toMatchObject([{ type: 'challenge', scripts: [{ uuid: slow }] }])
  const all = [...lost, answer(slow, 'challenge', true, 3), ...others.map(id => answer(id, 'challenge', true, 4))]
  expect((await report(all)).stages).toEqual([])
  const after = await recordOf(packTemplateId)
  await report(all)
  expect(await recordOf(packTemplateId)).toEqual(after)
  expect(after.countInfo).toEqual({ totalWordNum: 10, accuracyRate: 91 })
  expect(after.worlist.map(({ dueDate }: { dueDate: number }) => daysFromNow(dueDate))).toEqual([
    1,
    ...others.map(() => 2),
  ])
  expect(await home(packTemplateId)).toMatchObject({ learnedCount: 10, reviewableCount: 0 })
  await letPass(1)
  expect(await home()).toMatchObject({ packTemplateId, reviewableCount: 1 })
  await letPass(1)
  expect(await home()).toMatchObject({ packTemplateId, reviewableCount: 10 })
})

test.each([
  [[true], 3],
  [[false, true], 1],
])('a game has the stars of the words that the child knew at once: %j gives %i', async (answers, star) => {
  const seen = new Map<string, number>()
  await play('generateWordPack', { packTemplateId: 101 }, word => {
    const turn = seen.get(word) ?? 0
    seen.set(word, turn + 1)
    return answers[Math.min(turn, answers.length - 1)]!
  })
  // The app counts every look at a new word as right.
  const counted = { readingRightCount: 40, readingWrongCount: answers.includes(false) ? 10 : 0 }
  expect(await send('/v1/userCourse/settleGame', { point: 10, ...counted })).toMatchObject({ star })
})

test('the next pack opens once all words before it are learnt, and a word that slips away closes nothing', async () => {
  const albumId = 1
  const locks = async () =>
    (await get('/v1/userWordPack/packList', { albumId })).map(({ lockStatus }: { lockStatus: string }) => lockStatus)
  expect((await locks()).slice(0, 3)).toEqual(['UNLOCK', 'LOCKED', 'LOCKED'])
  await home(102)
  expect((await home()).packTemplateId).toBeUndefined()
  await send('/dev/words', { phone, pack: 101, words: 100 })
  expect((await locks()).slice(0, 3)).toEqual(['UNLOCK', 'UNLOCK', 'LOCKED'])
  await letPass(30)
  await play('generateReview', {}, () => Math.random() < 0.5)
  expect((await locks()).slice(0, 3)).toEqual(['UNLOCK', 'UNLOCK', 'LOCKED'])
})

test('the child judges what it has not judged yet, and keeps what it has learnt', async () => {
  await send('/dev/words', { phone, pack: 102, words: 5 })
  const statuses = async () =>
    (await get('/v1/userWordPack/wordList', { packTemplateId: 102, size: 10_000 })).content
      .slice(0, 7)
      .map(({ checkStatus }: { checkStatus: number }) => checkStatus)
  expect(await statuses()).toEqual([2, 2, 2, 2, 2, -1, -1])
  const { stages } = await send('/v1/srs/generateAssessment', { packTemplateId: 102 })
  const [{ uuid: no }, { uuid: yes }] = stages[0].scripts
  const wordResults = [no, yes].map((wordUuid, result) => ({
    wordUuid,
    results: [{ mode: 'check', result, dimension: 'reading', timestamp: 1 }],
  }))
  await send('/v1/srs/generateAssessment', { packTemplateId: 102, roundNumber: 2, previousRoundData: { wordResults } })
  expect(await statuses()).toEqual([2, 2, 2, 2, 2, 0, 1])
})

test('presents wait until they are accepted: an album at first, and the words of each finished level', async () => {
  const waiting = async () =>
    (await send('/v1/userWordPack/getPackAlbumPopups', {})).map(({ title }: { title: string }) => title)
  expect(await waiting()).toEqual(['动物王国'])
  await send('/dev/learn', { phone, cards: 6 })
  expect(await waiting()).toEqual(['动物王国', 'Level 1'])
  await send('/v1/userWordPack/clickAccept', { logId: 2 })
  await send('/v1/userWordPack/clickAccept', { logId: 2 })
  expect(await waiting()).toEqual(['动物王国'])
  expect(await get('/v1/userWordPack/packHome')).toMatchObject({ title: 'Level 1', packCount: 1, albumCount: 0 })
})

test('a friend signs in where the code of a poster leads, and finds the pack among its presents once', async () => {
  await send('/v1/stuInfo/saveInfo', { name: '加我 <3', headImgUri: 'https://strangers.test/me.png' })
  const address = await send('/v1/userWordPack/getShareUrl', { reportShareId: '102', shareType: 'pack' })
  expect(address).not.toContain(phone)
  const friend = '13800000002'
  const fillIn = async (fields: Record<string, string>) =>
    (await fetch(address, { method: 'POST', body: new URLSearchParams(fields) })).text()
  // A stranger's free text isn't shown to somebody else's child: the giver's name is missing on the page.
  expect(await (await fetch(address)).text()).toContain('>小朋友送给你的单词')
  await send('/v1/stuInfo/saveInfo', { name: 'Lily' })
  expect(await (await fetch(address)).text()).toContain('>Lily送给你的单词')
  expect(await fillIn({ phone: '"<3' })).toContain('value="&#34;&#60;3"')
  for (let time = 0; time < 2; time++) {
    expect(await fillIn({ phone: '+86 138 0000 0002' })).toContain(`发送到${friend}`)
    expect(await fillIn({ phone: friend, code: 'wrong' })).toContain('验证码错误')
    const code = await send('/dev/code', { phone: friend })
    expect(await fillIn({ phone: friend, code })).toContain('收到啦')
  }
  token = (await send('/dev/session', { phone: friend })).accessToken
  const waiting = await send('/v1/userWordPack/getPackAlbumPopups', {})
  expect(waiting).toMatchObject([{ title: '数一数', name: 'Lily' }, { type: 'album' }])
  expect(waiting[0].headImageUrl).toBeUndefined()
  // The pack is open, although the one before it isn't learnt.
  await send('/v1/userWordPack/clickAccept', { logId: waiting[0].logId })
  expect(await get('/v1/userWordPack/packHome')).toMatchObject({ title: '数一数', lockStatus: 'UNLOCK' })
})

test('every question has three answers that differ, and no help is missing', () => {
  for (const word of words) {
    for (let turn = 0; turn < 6; turn++) {
      const { question_type_id, options, tips, tips_zh } = askWord(word, turn, true).quiz.scriptsAll
      expect(new Set(options), word.id).toHaveLength(3)
      if (question_type_id === 10) {
        expect(tips).toContain('___')
        expect(tips_zh).toBe(word.example.zh)
      }
    }
  }
})

test('what a child picks in its lessons is a pack of its own, each word once', async () => {
  const pick = (wordIdList: string[]) => send('/v1/userWordPack/addSelfChoiceWords', { wordIdList })
  expect(await pick(['apple', 'ice-cream'])).toBe('success')
  await pick(['apple', 'nonsense', 'please'])
  const { content } = await get('/v1/userWordPack/page')
  expect(content).toHaveLength(1)
  expect(content[0]).toMatchObject({ title: '我选的单词', wordCount: 3 })
  const { packTemplateId } = content[0]
  const round = await send('/v1/srs/generateWordPack', { roundNumber: 1, packTemplateId })
  expect(round.stages[0].scripts).toHaveLength(3)
  const list = await get('/v1/userWordPack/wordList', { packTemplateId })
  expect(list.content.map(({ word }: Reply) => word)).toEqual(['apple', 'ice cream', 'please'])
})
