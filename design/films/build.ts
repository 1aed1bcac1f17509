import { join } from 'node:path'
import { drawPictures } from '../drawPictures'
import { drawMovingPicture } from '../movingPictures'
import { putFile } from '../putFile'
import { introductions } from './introductions'
import { keptFilm } from './keptFilm'
import {
  framed,
  sampleRegions,
  trialCalls,
  trialCards,
  trialChoices,
  trialFrame,
  trialMoving,
  trialMovingPictures,
  trialPictures,
  trialTalks,
} from './trialLesson'

const trial = 'assets/kiv/lessons/10000'

/** The files of the lesson that comes with the app. */
export async function buildTrialLesson(publicFolder: string): Promise<void> {
  const put = (name: string, content: Uint8Array) => putFile(join(publicFolder, trial, name), content)
  const drawn = (files: Record<string, string>, ending: string, size: { width: number; height: number }) =>
    Object.entries(files).map(([name, svg]) => ({ path: `${trial}/${name}.${ending}`, ...size, svg }))
  await drawPictures(
    [
      ...drawn(trialPictures, 'jpeg', trialFrame),
      ...drawn(trialChoices, 'jpeg', { width: 640, height: 640 }),
      ...drawn(trialCards, 'png', { width: 480, height: 480 }),
      // For '#/elements': this lesson has no picture in which something is looked for.
      { path: 'assets/kiv/lessons/30000/fair.png', ...trialFrame, svg: framed('') },
      ...Object.entries(sampleRegions).map(([name, svg]) => ({
        ...{ path: `assets/kiv/lessons/30000/${name}.png`, width: 340, height: 340, svg },
      })),
    ],
    publicFolder,
  )
  for (const [name, draw] of Object.entries(trialMovingPictures))
    await drawMovingPicture(
      { path: `${trial}/${name}.gif`, ...trialMoving, draw, frames: 20, seconds: 1.6 },
      publicFolder,
    )
  // One after the other: each of them keeps several processors busy.
  for (const [stage, film] of Object.entries(trialCalls)) {
    const { mp4, cues } = await keptFilm(film)
    await put(`10000_${stage}.mp4`, mp4)
    await put(`10000_${stage}.csv`, Buffer.from(cues))
  }
  for (const [name, film] of Object.entries(trialTalks)) await put(`${name}.mp4`, (await keptFilm(film)).mp4)
}

/** The films with which Moq greets a family. */
export async function buildIntroductions(publicFolder: string): Promise<void> {
  for (const [path, film] of Object.entries(introductions))
    await putFile(join(publicFolder, 'assets', path), (await keptFilm(film)).mp4)
}
