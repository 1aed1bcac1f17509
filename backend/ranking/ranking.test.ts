import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Request } from 'express'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Refusal } from '../http/endpoint'
import { Accounts } from '../model/Accounts'
import type { Account } from '../model/account'
import { cardsOf } from '../model/catalogue'
import { day } from '../model/days'
import { settleGame, settleLesson } from '../model/settlement'
import { classes } from '../routes/classes'
import { rankings } from '../routes/rankings'
import type { Services } from '../services'
import { halfHidden } from './classes'
import { findSchools } from './schools'

const monday = Date.parse('2026-05-04T00:00:00+08:00')
const endpoints = { ...classes, ...rankings }
let folder: string
let accounts: Accounts
let now: number

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'ranking-'))
  accounts = new Accounts(
    folder,
    () => now,
    () => {},
  )
  now = monday + 12 * 3_600_000
})
afterEach(() => rmSync(folder, { recursive: true }))

const schoolId = findSchools('杭州市西湖区实验小学')[0]?.id ?? 0

function newChild(phone: string, name: string, level = 8): Account {
  const child = accounts.add({ phone })
  Object.assign(child, { level, profile: { name, headImgUri: `photos/${phone}.jpg` } })
  accounts.save(child)
  return child
}

function ask(child: Account, address: keyof typeof endpoints, fields: Record<string, unknown> = {}) {
  const services = { accounts, now: () => now } as Services
  const result = endpoints[address]?.answer({ child, fields, services, request: {} as Request })
  accounts.save(child)
  // biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
  return result as any
}
const joinAs = (child: Account, clazzNum: number, realName: string) =>
  ask(child, 'POST /v1/clazz/join', { schoolId, grade: 3, clazzNum, realName })
const learn = (child: Account, level: number, course: number) =>
  settleLesson(child, cardsOf(level)[course]!, 1, now).addExpValue

test('no ranking and no class tells a real name, a phone, a photo or a number of somebody else', () => {
  const lily = newChild('13811112222', 'Lily', 3)
  const tom = newChild('13977776666', '李小雨', 3)
  for (const child of [lily, tom]) learn(child, 3, 0)
  joinAs(lily, 3, '王欣怡')
  joinAs(tom, 3, '李小雨')
  const replies = Object.keys(endpoints)
    .filter(address => address.startsWith('GET') && !address.includes('schools'))
    .map(address => JSON.stringify(ask(lily, address as keyof typeof endpoints)))
  expect(replies).toHaveLength(10)
  for (const secret of ['李小雨', '6666', '1397', `${tom.id}`])
    expect(replies.filter(reply => reply.includes(secret))).toEqual([])
  expect(replies.filter(reply => reply.includes('李*雨'))).toHaveLength(2)
  expect(replies.some(reply => reply.includes('王欣怡') && reply.includes('2222'))).toBe(true)
  expect(['', '李', '王小', '欧阳小雨'].map(halfHidden)).toEqual(['', '*', '王*', '欧*雨'])
})

test('what a lesson or a game brings stands in the ranking until Monday', () => {
  const lily = newChild('13811112222', 'Lily')
  const ranking = () => ask(lily, 'GET /v1/stuWeekScore/myRanking')
  expect(ranking().currentUserInfo.ranking).toBe(0)
  const gained = learn(lily, 8, 0) + settleGame(lily, { right: 1, point: 5, comboCount: 2 }, now).addExpValue
  expect(ranking().currentUserInfo).toMatchObject({ exp: gained, isCurrentUser: true, rankingChange: 0 })
  const { ranking: place } = ranking().currentUserInfo
  expect(ranking().rankingPage.content[place - 1] ?? { isCurrentUser: true }).toMatchObject({ isCurrentUser: true })

  now = monday + 3 * day - 1
  const before = ranking().currentUserInfo.ranking
  now = monday + 4 * day - 1
  const { ranking: after, rankingChange } = ranking().currentUserInfo
  expect(rankingChange).toBe(before - after)

  now = monday + 7 * day - 60_000
  expect(ranking().currentUserInfo.exp).toBe(gained)
  now = monday + 7 * day + 60_000
  expect(ranking()).toMatchObject({ currentUserInfo: { ranking: 0 }, rankingPage: { totalPages: 0, content: [] } })
})

test('beginners have a ranking of their own, in which what was learnt too fast counts after the next lesson', () => {
  const lily = newChild('13811112222', 'Lily', 3)
  const far = newChild('13977776666', 'Tom', 8)
  learn(far, 8, 0)
  const gained = learn(lily, 3, 0)
  const ranking = () => ask(lily, 'GET /v1/stuWeekScore/rank', { size: 500 })
  const names = () => ranking().rankPage.content.map((entry: { studentId?: string }) => entry.studentId)
  expect(ranking().myRank).toMatchObject({ score: gained, mobile: '2222', rank: expect.any(Number) })
  expect(names().filter(Boolean)).toEqual([`${lily.id}`])
  lily.tooFast = true
  expect(ranking().myRank).toMatchObject({ rank: 0, score: 0, status: 1, remark: expect.any(String) })
  const more = learn(lily, 3, 1)
  expect(ranking().myRank).toMatchObject({ score: gained + more })
  expect(ranking().myRank.status).toBeUndefined()
})

test('five make a class, which is told once; who leaves is gone at once', () => {
  const children = ['王小', '李小雨', '陈天', '赵明', '周静'].map((name, index) => ({
    child: newChild(`1381111000${index}`, 'Lily'),
    name,
  }))
  const statuses = children.map(({ child, name }) => joinAs(child, 7, name).classStatus)
  expect(statuses).toEqual([...Array(4).fill('INVITE_CLASSMATE'), 'CLASS_RIGHT_UNLOCK'])
  const [first, second] = children.map(({ child }) => child) as [Account, Account]
  const status = (child: Account) => ask(child, 'GET /v1/stuBookInfo/getInfo').classStatus
  expect([status(first), status(first)]).toEqual(['CLASS_RIGHT_UNLOCK', 'CLASS_LIST'])

  ask(second, 'POST /v1/clazz/changeName', { realName: '李雨' })
  const classmates = () => ask(first, 'GET /v1/clazz/base').stuList.map((one: { realName: string }) => one.realName)
  expect(classmates()).toEqual(['王小', '李*', '陈*', '赵*', '周*'])
  ask(second, 'POST /v1/clazz/leave')
  expect(classmates()).toEqual(['王小', '陈*', '赵*', '周*'])
  expect(status(second)).toBe('JOIN_CLASS')
  expect(() => ask(second, 'GET /v1/clazz/rank')).toThrow(Refusal)
})

test.each([
  [{ clazzNum: '0' }, Refusal],
  [{ clazzNum: '12345678901' }, Refusal],
  [{ grade: '7' }, Refusal],
  [{ schoolId: '5' }, Refusal],
  [{ realName: '很长的名字'.repeat(5) }, Refusal],
  [{ clazzNum: '007' }, undefined],
])('a class %o', (given, refused) => {
  const child = newChild('13811112222', 'Lily')
  const joining = () => ask(child, 'POST /v1/clazz/join', { schoolId, grade: 3, clazzNum: 2, ...given })
  if (refused) expect(joining).toThrow(refused)
  else expect(joining() && ask(child, 'GET /v1/clazz/base')).toMatchObject({ numStr: '7班', grade: '三年级' })
})

test('of two schools with one name each has its own id', () => {
  const same = findSchools('杭州市西湖区实验小学')
  expect(new Set(same.map(({ id }) => id)).size).toBe(2)
  expect(findSchools('试验小学')).toEqual([])
})
