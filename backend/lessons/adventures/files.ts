import { callFilm, type Said } from '../../../design/films/callFilm'
import type { Film } from '../../../design/films/film'
import { choiceFrame, frame, movingFrame } from '../../../design/films/lessonPictures'
import { contentOf, cueTable, type MadeFilm, makeFilm } from '../../../design/films/makeFilm'
import { wordsOf } from '../../content'
import { placeOf } from '../../resources/courseScenes'
import { cutOut, movingPicture, photo, sound } from '../../resources/making'
import type { Recipe } from '../../resources/Shelf'
import { stemOf } from '../../resources/spokenLines'
import { type Adventure, adventureById } from './Adventure'
import {
  movingPictureOf,
  newWords,
  pictureOf,
  placePicture,
  placeToSearch,
  quiz,
  review,
  type Step,
  talkAt,
} from './parts'
import { choice, friendsThere, moving, placeAlone, regionFrame, regions, talkOf } from './pictures'

/** The films of Jim's calls by their names, one for each part of the lesson but the story, which follows the first. */
export const calls = { new_words: newWords, review, quiz_time: quiz }

/** The name of the clip in which Jim waits for the child. */
export const waiting = 'waiting'

/** The files that only this lesson has, by the names under which the app looks for them. */
export function filesOf(adventure: Adventure): Record<string, () => Recipe | undefined> {
  const { card, course, main, talks } = adventure
  const files: ReturnType<typeof filesOf> = {}
  for (const [part, steps] of Object.entries(calls)) {
    const film = () => callOf(adventure, steps(adventure))
    files[`${card.id}_${part}.csv`] = () => cuesOf(film())
    files[`${card.id}_${part}.mp4`] = () => filmed(film())
  }
  for (const [index, talk] of talks.entries()) files[`${talkAt(index)}.mp4`] = () => filmed(talkOf(adventure, talk))
  files[`titlename_${card.id}.mp3`] = () => sound(course.title)
  for (const { en } of wordsOf(course)) files[`${stemOf(en)}.mp3`] = () => sound(en)
  files[`${placePicture}.jpeg`] = () => photo(frame, friendsThere(adventure))
  files[`${placeToSearch}.png`] = () => cutOut(frame, placeAlone(adventure))
  for (const { name, draw } of regions(adventure)) files[`${name}.png`] = () => cutOut(regionFrame, draw())
  for (const word of main) {
    files[movingPictureOf(word)] = () => movingPicture(movingFrame, moving(adventure, word))
    files[`${pictureOf(word)}.jpeg`] = () => photo(choiceFrame, choice(adventure, word))
  }
  return files
}

export function adventureRecipe(lessonId: number, name: string): Recipe | undefined {
  const adventure = adventureById(lessonId)
  return adventure && filesOf(adventure)[name]?.()
}

/** The film with everything that Jim says on these pages. */
export function callOf({ course }: Adventure, steps: readonly Step[]): Film {
  const said: Record<string, Said | undefined> = {}
  for (const { start, end, right = [], wrong } of steps) {
    for (const clip of [start, ...right, wrong, end]) if (clip) said[clip.name] = clip.said
  }
  said[waiting] = undefined
  return callFilm(placeOf(course), said)
}

/** The films made last, by their content: a film and its table of cues are asked for one after the other, or together. */
const latest = new Map<string, Promise<MadeFilm>>()
const mostKept = 5

function made(film: Film, isAhead?: boolean): Promise<MadeFilm> {
  const key = JSON.stringify(film)
  const known = latest.get(key)
  if (known) return known
  const making = makeFilm(film, isAhead)
  making.catch(() => latest.delete(key))
  latest.set(key, making)
  for (const oldest of latest.keys()) if (latest.size > mostKept) latest.delete(oldest)
  return making
}

const filmed = (film: Film): Recipe => ({
  from: `film ${contentOf(film)}`,
  make: async isAhead => Buffer.from((await made(film, isAhead)).mp4),
})
const cuesOf = (film: Film): Recipe => ({
  from: `cues ${contentOf(film)}`,
  make: async isAhead => cueTable(await made(film, isAhead)),
})
