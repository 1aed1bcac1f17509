import type { Account } from '../../model/account'
import { currentAdventure } from '../../model/progress'
import type { Services } from '../../services'
import { type Adventure, adventures } from './Adventure'
import { filesOf } from './files'

/** True for the first lesson, whose files come with the app. */
export const comesWithApp = ({ card }: Pick<Adventure, 'card'>): boolean => card.id === adventures[0]?.card.id

/** The addresses of all files of this lesson, with the cards of its words, which other lessons show as well. */
export const addressesOf = (adventure: Adventure): string[] => [
  ...Object.keys(filesOf(adventure)).map(name => `adventures/${adventure.card.id}/${name}`),
  ...adventure.course.wordIds.map(id => `lessons/${id}.webp`),
]

/** Makes the films of a lesson, which takes half a minute, before the child comes to it. */
export function prepareAdventure(adventure: Adventure | undefined, { resources, log }: Services): void {
  if (!adventure || comesWithApp(adventure)) return
  resources
    .prepare(addressesOf(adventure))
    .catch(error => log(`lesson ${adventure.card.id} can't be prepared: ${error}`))
}

/**
 * Makes the films of each level's first lesson: a new child chooses its level after some questions, and wants to play
 * at once.
 */
export function prepareBeginnings(services: Services): void {
  for (const [index, adventure] of adventures.entries())
    if (adventure.card.level !== adventures[index - 1]?.card.level) prepareAdventure(adventure, services)
}

export const nextFor = (child: Account): Adventure | undefined =>
  adventures.find(({ card }) => card.id === currentAdventure(child).id)

export const followerOf = (adventure: Adventure): Adventure | undefined => adventures[adventures.indexOf(adventure) + 1]
