import { optional } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { whole } from '../http/fields'
import { paged, pageOf } from '../http/paging'
import { type Account, isGuest } from '../model/account'
import { dateText, mondayOf, startOf } from '../model/days'
import { classmates } from '../ranking/classes'
import { isOwn, type Pupil, pupilOf, shownTo } from '../ranking/Pupil'
import { samplePupils } from '../ranking/samplePupils'
import { type Placed, rankOf, weekRanking } from '../ranking/weekRanking'
import type { Services } from '../services'

export const rankings: Endpoints = {
  'GET /v1/stuWeekScore/myRanking': forChild({ addWeek: optional(whole, 0), ...paged(20) }, (child, page, services) => {
    const ranked = weekRanking(everybody(services), services.now())
    const own = ranked.find(({ pupil }) => isOwn(pupil, child))
    const realName = child.clazz?.realName ?? ''
    const entry = (placed: Placed) => ({
      ...shownTo(child, placed.pupil),
      exp: placed.earned,
      ranking: placed.place,
      rankingChange: placed.change,
      isCurrentUser: placed === own,
      realName: placed === own ? realName : undefined,
    })
    return {
      ...rankOf(child),
      currentUserInfo: own ? entry(own) : { ...shownTo(child, pupilOf(child)), realName, exp: 0, ranking: 0 },
      rankingPage: pageOf(ranked.map(entry), page),
    }
  }),

  /** The week's ranking of the beginners, on levels 1 to 5. */
  'GET /v1/stuWeekScore/rank': forChild({ addWeek: optional(whole, 0), ...paged(50) }, (child, page, services) => {
    const now = services.now()
    const youngest = everybody(services).filter(({ level, account }) => level <= 5 || account?.id === child.id)
    const ranked = weekRanking(youngest, now)
    const own = ranked.find(({ pupil }) => isOwn(pupil, child))
    const myRank = {
      studentId: `${child.id}`,
      name: child.profile.name ?? '',
      headImg: child.profile.headImgUri ?? '',
      mobile: child.phone?.slice(-4) ?? '',
      rank: own?.place ?? 0,
      score: own?.earned ?? 0,
      sumScore: child.experience,
      ...(child.tooFast && { status: 1, remark: '这周有几节课学得太快啦，分数先不算，再学一遍就好！' }),
    }
    const entries = ranked.map(placed => {
      const { nickname: name, headImg = '' } = shownTo(child, placed.pupil)
      return placed === own ? myRank : { name, headImg, rank: placed.place, score: placed.earned }
    })
    const monday = mondayOf(now)
    return {
      startDate: dateText(startOf(monday)).slice(0, 10),
      endDate: dateText(startOf(monday + 6)).slice(0, 10),
      myRank,
      rankPage: pageOf(entries, page),
    }
  }),

  'GET /v1/stuStudyInfo/rank': forChild(paged(20), (child, page, { accounts }) => {
    const ranked = classRanking(child, accounts, ({ medals }) => medals.gold + medals.silver + medals.bronze)
    return {
      userRank: ranked.find(({ studentId }) => studentId),
      classRank: pageOf(ranked, page),
    }
  }),
  'GET /v1/stuStudyInfo/clazzRankStar': medalRanking(({ stars }) => stars.full),
  'GET /v1/stuStudyInfo/clazzRankBadge': medalRanking(({ medals }) => medals.gold),
  'GET /v1/stuStudyInfo/clazzRankBadge2': medalRanking(({ medals }) => medals.silver),
  'GET /v1/stuStudyInfo/clazzRankBadge3': medalRanking(({ medals }) => medals.bronze),
}

/** Everybody who is in a ranking. Guests are in none. */
const everybody = ({ accounts }: Services): Pupil[] => [
  ...accounts.filter(account => !isGuest(account)).map(pupilOf),
  ...samplePupils,
]

function medalRanking(count: (pupil: Pupil) => number) {
  return forChild({}, (child, _fields, { accounts }) =>
    classRanking(child, accounts, count).filter(({ badgeNum }) => badgeNum > 0),
  )
}

/**
 * The ranking of a class by what its adventures have brought; a child without a class finds itself among the sample
 * children.
 */
function classRanking(child: Account, accounts: Services['accounts'], count: (pupil: Pupil) => number) {
  const own = isGuest(child) ? [] : [pupilOf(child)]
  const pupils = child.clazz ? classmates(child, accounts) : [...own, ...samplePupils]
  return pupils
    .map(pupil => ({ pupil, badgeNum: count(pupil) }))
    .sort((one, other) => other.badgeNum - one.badgeNum)
    .map(({ pupil, badgeNum }, index) => {
      const { nickname, headImg: headImgUrl } = shownTo(child, pupil)
      const { stars, at } = pupil
      return {
        badgeNum,
        nickname,
        headImgUrl,
        rank: index + 1,
        unitId: at.unitInBand,
        unitLessonId: at.number,
        stars: stars.full,
        halfStars: stars.half,
        studentId: isOwn(pupil, child) ? child.id : undefined,
      }
    })
}
