import type { Account } from './account'
import { dayOf, weekdayOf } from './days'
import { animals, experienceFor, levelFor, levelStart } from './experience'

const hour = 60 * 60 * 1000
const day = 24 * hour

const girls = 'Mia Anna Coco Emma Ruby Zoe Amy Grace Alice Lucy Nina Ella Daisy Cindy Iris Vicky Judy Penny Wendy Helen'
const boys = 'Leo Tom Ben Jack Sam Max Oscar Eric Henry Lucas Peter Kevin Felix Bobby Owen Andy Simon Toby Mark Alan'
const called = (names: string, faces: string[]) =>
  names.split(' ').map((nickname, index) => ({ nickname, headImg: `img_face_${faces[index % faces.length]}` }))

/** Children to learn beside. Nothing of them is stored: what one has earned follows from who it is and what time it is. */
const others = [...called(girls, ['girl', 'rabbit', 'moq']), ...called(boys, ['jim', 'monkey', 'fox'])].map(
  (child, index) => ({
    ...child,
    /** On a good day. */
    daily: 10 + ((index * 47) % 90),
    learnsAt: (7 + ((index * 5) % 14)) * hour,
    seed: index,
  }),
)

const mondayOf = (time: number) => dayOf(time) - weekdayOf(time) + 1

/** Experience since Monday, 0:00 in Beijing. */
function earnedBy({ daily, learnsAt, seed }: (typeof others)[number], time: number): number {
  let earned = 0
  for (let date = mondayOf(time); date <= dayOf(time); date++) {
    const mood = ((date * 7 + seed * 13) % 11) / 10
    if (date < dayOf(time) || startOf(date) + learnsAt <= time) earned += Math.round((daily * mood) / 10) * 10
  }
  return earned
}
const startOf = (date: number) => date * day - 8 * hour

/** What the child's lessons of this week have brought. */
function earnedByChild({ courses }: Account, time: number): number {
  const monday = startOf(mondayOf(time))
  const stars = Object.values(courses).map(({ doneAt = 0, bestStars = 0 }) =>
    doneAt >= monday && doneAt <= time ? bestStars : 0,
  )
  return experienceFor(
    stars.reduce((sum, count) => sum + count, 0),
    0,
  )
}

function rankedAt(child: Account, time: number) {
  const { name = '', headImgUri } = child.profile
  const self = { nickname: name, headImg: headImgUri, exp: earnedByChild(child, time), isCurrentUser: true }
  const rest = others.map(other => ({
    nickname: other.nickname,
    headImg: other.headImg,
    exp: earnedBy(other, time),
    isCurrentUser: false,
  }))
  return [self, ...rest]
    .filter(({ exp }) => exp > 0)
    .sort((one, other) => other.exp - one.exp)
    .map((entry, index) => ({ ...entry, ranking: index + 1 }))
}

/** This week's ranking; a change of place is counted from last midnight. */
export function weekRanking(child: Account, now: number) {
  const before = new Map(rankedAt(child, startOf(dayOf(now)) - 1).map(({ nickname, ranking }) => [nickname, ranking]))
  const isMonday = weekdayOf(now) === 1
  return rankedAt(child, now).map(entry => ({
    ...entry,
    rankingChange: isMonday ? 0 : (before.get(entry.nickname) ?? entry.ranking) - entry.ranking,
  }))
}

/** Where the child stands on the ladder of animals. */
export function rankOf({ experience }: Account) {
  const level = levelFor(experience)
  const isTop = level === animals.length
  return { level, levelName: animals[level - 1], nextLevelExp: isTop ? null : levelStart(level + 1) - experience }
}
