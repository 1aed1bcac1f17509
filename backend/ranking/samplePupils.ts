import { cardsOf } from '../model/catalogue'
import { dayOf, startOf } from '../model/days'
import type { Pupil } from './Pupil'

const hour = 60 * 60 * 1000

const girls =
  'Mia Anna Coco Emma Ruby Zoe Amy Grace Alice Lucy Nina Ella Daisy Cindy Iris Vicky Judy Penny Wendy Helen ' +
  'Bella Chloe Eva Fiona Hannah Ivy Julia Kate Lisa Molly Nora Olivia Rosie Sarah Sophie Tina Una Vera Yuki Zara'
const boys =
  'Leo Tom Ben Jack Sam Max Oscar Eric Henry Lucas Peter Kevin Felix Bobby Owen Andy Simon Toby Mark Alan ' +
  'Adam Alex Charlie Daniel David Ethan Frank George Harry Ian James Liam Luke Mason Noah Oliver Paul Ryan Tony Victor'
const families = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗']
const firstNames =
  '小雨 浩然 子涵 天 欣怡 一诺 宇轩 梓萱 乐乐 思远 可心 明 雨桐 嘉豪 诗琪 阳 安安 俊杰 静 若曦 晨'.split(' ')

const sampled = (names: string, faces: string[], first: number): Pupil[] =>
  names.split(' ').map((nickname, index) => samplePupil(nickname, faces[index % faces.length]!, first + 2 * index))

/** Sample children for the rankings. Nothing of them is stored: what one has earned follows from its number and the time. */
export const samplePupils: readonly Pupil[] = [
  ...sampled(girls, ['girl', 'rabbit', 'moq'], 0),
  ...sampled(boys, ['jim', 'monkey', 'fox'], 1),
]

function samplePupil(nickname: string, face: string, number: number): Pupil {
  // Nearly half of the sample children are beginners, who have a ranking of their own.
  const level =
    chance(number, 6) < 0.45 ? 1 + Math.floor(5 * chance(number, 7)) : 6 + Math.floor(17 * chance(number, 7))
  const eager = 0.25 + 0.7 * chance(number)
  const begins = (7 + Math.floor(12 * chance(number, 1))) * hour
  const adventures = doneAdventures(level, chance(number, 2))
  const skill = 0.2 + 0.6 * chance(number, 3)
  const gold = Math.round(adventures * skill)
  const bronze = Math.round((adventures * (1 - skill)) / 3)
  const silver = adventures - gold - bronze

  const learns = (day: number) => chance(number, day) < eager
  const earnedOn = (day: number): number => {
    if (!learns(day)) return 0
    const lessons = chance(number, day, 1) < eager / 2 ? 2 : 1
    const stars = Array.from({ length: lessons }, (_, lesson) => 1 + Math.floor(3 * chance(number, day, 2 + lesson)))
    const games = chance(number, day, 4) < eager / 2 ? 1 + Math.floor(3 * chance(number, day, 5)) : 0
    return 10 * stars.reduce((sum, count) => sum + count, games)
  }
  return {
    nickname,
    headImg: `img_face_${face}`,
    realName: `${families[(number * 3) % families.length]}${firstNames[(number * 11) % firstNames.length]}`,
    level,
    experience: 180 * (level - 1) + Math.round(170 * chance(number, 4)),
    earned(from, until) {
      const today = dayOf(until)
      let sum = 0
      for (let day = from; day <= today; day++) if (day < today || startOf(day) + begins <= until) sum += earnedOn(day)
      return sum
    },
    daysInRow(now) {
      const today = dayOf(now)
      let days = 0
      while (days < 60 && learns(today - 1 - days)) days++
      return days
    },
    bestScore: 78 + Math.floor(22 * chance(number, 5)),
    medals: { gold, silver, bronze },
    stars: { full: 3 * gold + 2 * silver + bronze, half: silver + bronze },
    at: placeOf(level, adventures),
  }
}

/**
 * How many adventures a sample child has done. They are the lessons of the first five levels; whoever learns above
 * these has done them all.
 */
function doneAdventures(level: number, part: number): number {
  const before = [1, 2, 3, 4, 5].filter(other => other < level).reduce((sum, other) => sum + cardsOf(other).length, 0)
  return level > 5 ? before : before + Math.floor(part * cardsOf(level).length)
}

function placeOf(level: number, adventures: number): Pupil['at'] {
  const own = cardsOf(Math.min(level, 5))
  return own[level > 5 ? own.length - 1 : adventures % own.length]!
}

/** A number from 0 up to 1 that looks random, and is always the same for the same input. */
function chance(...numbers: number[]): number {
  let mixed = 0x9e3779b9
  for (const number of numbers) {
    mixed = Math.imul(mixed ^ (number + 0x7f4a7c15), 0x85ebca6b)
    mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35)
    mixed ^= mixed >>> 16
  }
  return (mixed >>> 0) / 2 ** 32
}
