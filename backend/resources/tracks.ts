import { courseCover, disc, picture, place, type Svg, songScene } from '../../design/art'
import { audioStories, type Course, textbooks } from '../content'
import { cards, isAdvanced } from '../model/catalogue'
import { asSaid } from './asSaid'
import { sceneOf } from './courseScenes'
import { drawn } from './making'
import { withoutPlayer } from './pictureBooks'
import type { Recipe } from './Shelf'
import { SpeakingThread } from './SpeakingThread'
import type { Music } from './songs'
import { voiceOf } from './speech'
import type { Answer, Question } from './tracks.worker'

/** Something to listen to: a song, a story or a play. */
export interface Track {
  /** The name of the track's files. */
  name: string
  title: string
  /** The lesson that opens the track; those without one are open to everybody. */
  lessonId: number | null
  lines: { speaker: string; en: string }[]
  /** Of a song: who sings it, and to which music. */
  music?: Music
  cover(): Svg
}

const coverSize = 420
/** How much is cut off above and below, as cards are a little broader than high. */
const cutAbove = 22
const songsOfLessons = 10

const pieces = [
  'island-home',
  'beat-drum',
  'lesson-meadow',
  'beat-steel',
  'beat-panda',
  'lesson-teatime',
  'home-harbour',
  'lesson-window',
  'beat-robot',
  'island-clouds',
  'beat-rocket',
  'lesson-brook',
]
const choirs = [
  ['lily', 'moq'],
  ['jim', 'dot'],
  ['dot', 'lily'],
  ['moq', 'jim'],
  ['lily', 'jim'],
]

/** The music of a song; no two songs have the same tune. */
const musicOf = (index: number, title: string): Music => ({
  piece: pieces[index % pieces.length]!,
  part: Math.floor(index / pieces.length),
  singers: choirs[index % choirs.length]!.map(singer => voiceOf(singer, title)),
  inTurns: index % 2 > 0,
})

/**
 * The rhymes of the first four school books as songs. The first ten belong to the beginners' lessons, and the others
 * are open to everybody.
 */
export const songs: Track[] = textbooks
  .filter(({ id, grade }) => id.startsWith('chenxi') && grade <= 2)
  .flatMap(({ units }) => units)
  .flatMap((unit, index) => {
    const [text] = unit.texts
    if (!text) return []
    const level = Math.floor(index / 2) + 1
    const lessonId = index < songsOfLessons ? (level - 1) * 30 + (index % 2) * 3 + 1 : null
    const lines = text.lines.map(({ en }) => ({ speaker: 'lily', en }))
    const music = musicOf(index, text.title)
    return [{ name: unit.id, title: text.title, lessonId, lines, music, cover: () => songScene(index) }]
  })

/** The audio stories, read by one voice. */
export const stories: Track[] = audioStories.map(({ id, title, lines, picture: drawing }) => ({
  name: id,
  title,
  lessonId: null,
  lines: lines.map(({ en }) => ({ speaker: 'lily', en })),
  cover: () => disc(210, 210, 300, '#CFE8DC') + disc(210, 210, 170, '#E2F1E9') + picture(drawing, 210, 210, 250),
}))

/** The beginners' courses as plays. */
export const plays: Track[] = cards.flatMap(card =>
  card.course && !isAdvanced(card.level.id) ? [playOf(card.id, card.course)] : [],
)

function playOf(lessonId: number, course: Course): Track {
  const lines = withoutPlayer(course.dialogue)
  const cover = () => courseCover(sceneOf(course), coverSize, coverSize)
  return { name: course.id, title: course.title, lessonId, lines, cover }
}

const tracks = new Map([...songs, ...stories, ...plays].map(track => [track.name, track]))

const thread = new SpeakingThread<Question, Answer>(new URL('tracks.worker.ts', import.meta.url), 30_000)

export function trackRecipe(name: string, kind: string): Recipe | undefined {
  const track = tracks.get(name)
  if (!track) return undefined
  if (kind === 'webp') return drawn(coverSize, coverSize - 2 * cutAbove, place(0, -cutAbove, track.cover()))
  const lines = track.lines.map(({ en, speaker }) => ({ text: en, voice: voiceOf(speaker, en) }))
  const spokenLines = lines.map(({ text, voice }) => [asSaid(text), voice])
  const { music } = track
  if (kind === 'srt')
    return {
      from: JSON.stringify(['lines', lines, spokenLines, music]),
      make: async () => {
        const { times } = await thread.ask({ lines, music, onlyTimes: true })
        return times.map((time, index) => cue(index, time, lines[time.line]?.text ?? '')).join('\n')
      },
    }
  return {
    from: JSON.stringify(['track', spokenLines, music]),
    make: async () => Buffer.from((await thread.ask({ lines, music })).bytes),
  }
}

const cue = (index: number, { from, to }: Answer['times'][number], text: string) =>
  `${index + 1}\n${clockTime(from)} --> ${clockTime(to)}\n${text}\n`

const clockTime = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 23).replace('.', ',')
