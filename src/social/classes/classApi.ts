import { type InferOutput, nullish, number, object, string, union } from 'valibot'
import { formApi } from '@/core/net/api'
import { flagOrFalse, numberOrZero, optionalText, textOrEmpty } from '@/core/net/fields'
import { listOf, pageOf } from '@/core/net/listOf'
import { rankName } from '@/ui/results/medals'

const school = object({ id: union([number(), string()]), schoolName: string() })
export type SchoolSearchHit = InferOutput<typeof school>

/** The most schools that the server gives for a search. */
export const mostSchools = 20

/** Searches for schools. `signal` aborts an earlier search. */
export const searchSchools = (schoolName: string, signal: AbortSignal) =>
  formApi.get(
    '/v1/school/schools',
    { page: 0, size: mostSchools, schoolName },
    { result: pageOf(school), loading: false, signal },
  )

interface ClassChoice {
  schoolId: number
  grade: number
  clazzNum: number
  /** The child's real name; it may be empty. */
  realName: string
}

/** The state of the child's class: "JOIN_CLASS", "INVITE_CLASSMATE", "CLASS_RIGHT_UNLOCK" or "CLASS_LIST". */
const classStatus = object({ classStatus: string() })

/** Where the server tells of the child's class. */
const changes = ['/v1/stuBookInfo/getInfo', '/v1/clazz/base', '/v1/clazz/rank']

export const joinClass = (choice: ClassChoice) =>
  formApi.post(
    '/v1/clazz/join',
    { ...choice },
    { result: classStatus, refusal: '没能加入班级，请稍后重试', offline: 'giveUp', changes },
  )

export const loadClassStatus = () =>
  formApi.get('/v1/stuBookInfo/getInfo', {}, { result: classStatus, offline: 'giveUp' })

const classOf = { schoolName: textOrEmpty, grade: textOrEmpty, numStr: textOrEmpty }

const student = object({ realName: textOrEmpty, nickname: textOrEmpty, headImg: optionalText })
export type ClassStudent = InferOutput<typeof student>

const classBase = object({ ...classOf, clazzId: number(), stuList: listOf(student) })
export const loadClassBase = () => formApi.get('/v1/clazz/base', {}, { result: classBase })

const rankEntry = object({
  ...student.entries,
  isSelf: flagOrFalse,
  /** The experience that was won this week. */
  expValue: numberOrZero,
  /** The number of days in a row on which the child has learnt. */
  keepDays: numberOrZero,
  maxPoint: numberOrZero,
  /** The animal of the child's rank. */
  levelName: nullish(rankName, ''),
})
export type ClassRankEntry = InferOutput<typeof rankEntry>

const classRank = object({ ...classOf, stuPage: pageOf(rankEntry) })
export const loadClassRank = () => formApi.get('/v1/clazz/rank', {}, { result: classRank })

export const changeClassName = (realName: string) =>
  formApi.post('/v1/clazz/changeName', { realName }, { refusal: '没能改名，请稍后重试', changes })

export const leaveClass = () =>
  formApi.post('/v1/clazz/leave', {}, { refusal: '没能退出班级，请稍后重试', offline: 'giveUp', changes })
