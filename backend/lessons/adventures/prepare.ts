import type { Course } from '../../content'
import type { Account } from '../../model/account'
import { currentAdventure } from '../../model/progress'
import type { Services } from '../../services'
import { type Adventure, adventures } from './Adventure'
import { filesOf } from './files'

/** The first lesson comes with the app. */
export const comesWithApp = ({ card }: Pick<Adventure, 'card'>): boolean => card.id === adventures[0]?.card.id

/** Pictures and sounds of its words, which others have, too. */
export const wordFiles = ({ wordIds }: Pick<Course, 'wordIds'>): string[] =>
  wordIds.flatMap(id => [`lessons/${id}.webp`, `lessons/${id}.mp3`])

/** What is made for this lesson alone. */
export const ownFiles = (adventure: Adventure): string[] =>
  Object.keys(filesOf(adventure)).map(name => `adventures/${adventure.card.id}/${name}`)

/** The films of a lesson take half a minute: they are made before the child comes to it. */
export function prepareAdventure(adventure: Adventure | undefined, { resources, log }: Services): void {
  if (!adventure || comesWithApp(adventure)) return
  resources.prepare(ownFiles(adventure)).catch(error => log(`lesson ${adventure.card.id} can't be prepared: ${error}`))
}

export const nextFor = (child: Account): Adventure | undefined =>
  adventures.find(({ card }) => card.id === currentAdventure(child).id)

export const followerOf = (adventure: Adventure): Adventure | undefined => adventures[adventures.indexOf(adventure) + 1]
