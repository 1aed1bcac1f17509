import { optional } from 'valibot'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { paged, pageOf } from '../http/paging'
import type { Account } from '../model/account'
import { mondayOf } from '../model/days'
import { classmates, classRecord, classStatus, halfHidden, joinClass, nameIn } from '../ranking/classes'
import { isOwn, type Pupil, shownTo } from '../ranking/Pupil'
import { findSchools } from '../ranking/schools'
import { animalOf } from '../ranking/weekRanking'

export const classes: Endpoints = {
  'GET /v1/school/schools': forChild({ schoolName: text, ...paged(20) }, (_child, { schoolName, ...paging }) =>
    pageOf(findSchools(schoolName), paging),
  ),

  'GET /v1/stuBookInfo/getInfo': forChild({}, (child, _fields, { accounts }) => ({
    classStatus: classStatus(child, accounts),
  })),

  'POST /v1/clazz/join': forChild(
    { schoolId: whole, grade: whole, clazzNum: whole, realName: optional(text, '') },
    (child, { schoolId, grade, clazzNum, realName }, { accounts }) => {
      joinClass(child, { school: schoolId, grade, number: clazzNum, realName })
      return { classStatus: classStatus(child, accounts) }
    },
  ),

  'GET /v1/clazz/base': forChild({}, (child, _fields, { accounts }) => ({
    ...classRecord(ownClass(child)),
    stuList: classmates(child, accounts).map(pupil => ({ ...shownTo(child, pupil), realName: nameFor(child, pupil) })),
  })),

  'GET /v1/clazz/rank': forChild({}, (child, _fields, { accounts, now }) => {
    const time = now()
    const ranked = classmates(child, accounts)
      .map(pupil => ({ pupil, earned: pupil.earned(mondayOf(time), time) }))
      .sort((one, other) => other.earned - one.earned)
    const content = ranked.map(({ pupil, earned }) => ({
      ...shownTo(child, pupil),
      isSelf: isOwn(pupil, child),
      realName: nameFor(child, pupil),
      expValue: earned,
      keepDays: pupil.daysInRow(time),
      maxPoint: pupil.bestScore,
      levelName: animalOf(pupil.experience),
    }))
    return { ...classRecord(ownClass(child)), stuPage: { totalPages: 1, content } }
  }),

  'POST /v1/clazz/changeName': forChild({ realName: text }, (child, { realName }) => {
    ownClass(child).realName = nameIn(realName)
    return true
  }),

  'POST /v1/clazz/leave': forChild({}, child => {
    child.clazz = undefined
  }),
}

function ownClass({ clazz }: Account) {
  if (!clazz) throw new Refusal('你还没有加入班级', 'COMM_ERR')
  return clazz
}

const nameFor = (child: Account, pupil: Pupil) => (isOwn(pupil, child) ? pupil.realName : halfHidden(pupil.realName))
