import type { Account } from '../../model/account'
import { currentAdventure } from '../../model/progress'
import type { Services } from '../../services'
import { type Adventure, adventures } from './Adventure'
import { filesOf } from './files'

/** The first lesson comes with the app. */
export const comesWithApp = ({ card }: Pick<Adventure, 'card'>): boolean => card.id === adventures[0]?.card.id

/** What is made for this lesson, and the cards of its words, which others show as well. */
export const addressesOf = (adventure: Adventure): string[] => [
  ...Object.keys(filesOf(adventure)).map(name => `adventures/${adventure.card.id}/${name}`),
  ...adventure.course.wordIds.map(id => `lessons/${id}.webp`),
]

/** The films of a lesson take half a minute: they are made before the child comes to it. */
export function prepareAdventure(adventure: Adventure | undefined, { resources, log }: Services): void {
  if (!adventure || comesWithApp(adventure)) return
  resources
    .prepare(addressesOf(adventure))
    .catch(error => log(`lesson ${adventure.card.id} can't be prepared: ${error}`))
}

/** A new child chooses its level after some questions, and wants to play at once. */
export function prepareBeginnings(services: Services): void {
  for (const [index, adventure] of adventures.entries())
    if (adventure.card.level !== adventures[index - 1]?.card.level) prepareAdventure(adventure, services)
}

export const nextFor = (child: Account): Adventure | undefined =>
  adventures.find(({ card }) => card.id === currentAdventure(child).id)

export const followerOf = (adventure: Adventure): Adventure | undefined => adventures[adventures.indexOf(adventure) + 1]
