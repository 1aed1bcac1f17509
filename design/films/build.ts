import { readFile } from 'node:fs/promises'
import { basename, join } from 'node:path'
import { adventures } from '../../backend/lessons/adventures/Adventure'
import { addressesOf } from '../../backend/lessons/adventures/prepare'
import { Resources } from '../../backend/resources/Resources'
import { speak } from '../../backend/resources/speech'
import { covers } from '../art'
import { drawPictures } from '../drawPictures'
import { drawMovingPicture } from '../movingPictures'
import { putFile } from '../putFile'
import { introductions } from './introductions'
import { keptFilm } from './keptFilm'
import { choiceFrame, frame, movingFrame } from './lessonPictures'
import {
  framed,
  sampleRegions,
  trialCalls,
  trialCards,
  trialChoices,
  trialMovingPictures,
  trialPictures,
  trialTalks,
  trialWords,
} from './trialLesson'

const trial = 'assets/kiv/lessons/10000'

/** Makes the files of the trial lesson, which comes with the app. */
export async function buildTrialLesson(publicFolder: string): Promise<void> {
  const put = (name: string, content: Uint8Array) => putFile(join(publicFolder, trial, name), content)
  const drawn = (files: Record<string, string>, ending: string, size: { width: number; height: number }) =>
    Object.entries(files).map(([name, svg]) => ({ path: `${trial}/${name}.${ending}`, ...size, svg }))
  await drawPictures(
    [
      ...drawn(trialPictures, 'jpeg', frame),
      ...drawn(trialChoices, 'jpeg', choiceFrame),
      ...drawn(trialCards, 'png', { width: 480, height: 480 }),
      ...drawn({ cover_u10000l10000: covers.fair(900, 660) }, 'png', { width: 900, height: 660 }),
      // This picture is for '#/elements', as the lesson has none in which something is looked for.
      { path: 'assets/kiv/lessons/30000/fair.png', ...frame, svg: framed('') },
      ...Object.entries(sampleRegions).map(([name, svg]) => ({
        path: `assets/kiv/lessons/30000/${name}.png`,
        width: 340,
        height: 340,
        svg,
      })),
    ],
    publicFolder,
  )
  for (const [name, draw] of Object.entries(trialMovingPictures)) {
    await drawMovingPicture(
      { path: `${trial}/${name}.gif`, ...movingFrame, draw, frames: 20, seconds: 1.6 },
      publicFolder,
    )
  }
  for (const [name, said] of Object.entries(trialWords)) await put(`${name}.mp3`, (await speak(said, 'jim')).mp3)
  // The films are made one after the other: each of them keeps several processors busy.
  for (const [stage, film] of Object.entries(trialCalls)) {
    const { mp4, cues } = await keptFilm(film)
    await put(`10000_${stage}.mp4`, mp4)
    await put(`10000_${stage}.csv`, Buffer.from(cues))
  }
  for (const [name, film] of Object.entries(trialTalks)) await put(`${name}.mp4`, (await keptFilm(film)).mp4)
}

/**
 * Makes the files of the first adventure. It comes with the app, so that it begins at once; the backend makes the
 * others in the same way.
 */
export async function buildFirstAdventure(publicFolder: string): Promise<void> {
  const resources = new Resources(join(import.meta.dirname, '../../.cache/resources'))
  const [first] = adventures
  if (!first) throw new Error('there is no first adventure')
  for (const path of addressesOf(first)) {
    const content = await readFile(join(resources.folder, (await resources.find(path)) ?? ''))
    await putFile(join(publicFolder, 'assets/kiv/lessons', `${first.card.id}`, basename(path)), content)
  }
}

/** Makes the films with which Moq greets a family. */
export async function buildIntroductions(publicFolder: string): Promise<void> {
  for (const [path, film] of Object.entries(introductions))
    await putFile(join(publicFolder, 'assets', path), (await keptFilm(film)).mp4)
}
