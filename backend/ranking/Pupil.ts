import type { Account } from '../model/account'
import type { Card } from '../model/catalogue'
import { daysInRow } from '../model/challenge'
import { dayOf } from '../model/days'
import { currentAdventure } from '../model/progress'
import { type Medals, medalsOf, starsOf } from './medals'

/** Somebody in a ranking, a real child or a sample one. All of it stays on the server: `shownTo` says what goes out. */
export interface Pupil {
  /** Only real children have an account. */
  account?: Account
  nickname: string
  headImg?: string
  /** The name for classmates. */
  realName: string
  /** The level where the pupil learns, 1 to 22. */
  level: number
  /** All the experience that was ever earned. */
  experience: number
  /** Experience from the beginning of a day until a moment. */
  earned(from: number, until: number): number
  daysInRow(now: number): number
  /** The best score for speaking, of 100. */
  bestScore: number
  medals: Medals
  stars: { full: number; half: number }
  /** The adventure that the pupil has come to. */
  at: Pick<Card, 'unitInBand' | 'number'>
}

/**
 * The most experience that counts for one day: thirty lessons without a mistake. So nobody rises by reporting more than
 * that.
 */
const mostInADay = 900

/** The drawn faces of children who haven't chosen a picture. */
const faces = new Map([
  ['boy', 'img_face_jim'],
  ['girl', 'img_face_girl'],
])

export function pupilOf(account: Account): Pupil {
  const { profile, level, experience, earned, courses, clazz } = account
  return {
    account,
    nickname: profile.name ?? '',
    headImg: profile.headImgUri ?? faces.get(profile.sex ?? ''),
    realName: clazz?.realName ?? '',
    level,
    experience,
    earned(from, until) {
      if (account.tooFast) return 0
      const days = Object.entries(earned).filter(([day]) => Number(day) >= from && Number(day) <= dayOf(until))
      return days.reduce((sum, [, gained]) => sum + Math.min(gained, mostInADay), 0)
    },
    daysInRow: now => daysInRow(account, now),
    // These are getters, as only some rankings ask for them.
    get bestScore() {
      const spoken = Object.values(courses).map(({ speech }) => speech?.averageScore ?? 0)
      return Math.min(100, Math.round(Math.max(0, ...spoken)))
    },
    get medals() {
      return medalsOf(account)
    },
    get stars() {
      return starsOf(account)
    },
    get at() {
      return currentAdventure(account)
    },
  }
}

export const isOwn = ({ account }: Pupil, child: Account): boolean => account?.id === child.id

/** A pupil's name and picture as this child may see them: its own ones stay as they are. */
export function shownTo(child: Account, pupil: Pupil): { nickname: string; headImg?: string } {
  const { nickname, headImg = '' } = pupil
  return isOwn(pupil, child) ? { nickname, headImg } : shownToOthers(pupil)
}

/**
 * A pupil's name and picture for other children. Both may be anything in the profile, so only names in English letters
 * and drawn faces are shown.
 */
export function shownToOthers({ nickname, headImg = '' }: Pupil): { nickname: string; headImg?: string } {
  const isDrawn = /^(courses\/faces\/|img_face_)\w+(\.webp)?$/.test(headImg)
  return {
    nickname: /^[A-Za-z][A-Za-z .'-]{0,19}$/.test(nickname) ? nickname : '小朋友',
    headImg: isDrawn ? headImg : undefined,
  }
}
