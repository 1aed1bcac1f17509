import { buildFirstAdventure, buildIntroductions, buildTrialLesson } from './films/build'
import { makeParts } from './makeParts'

/** The films are made in the order in which a new child meets them. */
export async function buildFilms(publicFolder: string): Promise<void> {
  await makeParts(publicFolder, {
    introductions: buildIntroductions,
    'the first adventure': buildFirstAdventure,
    films: buildTrialLesson,
  })
}
