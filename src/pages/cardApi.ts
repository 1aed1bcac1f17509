import { type InferOutput, looseObject, object, pipe, string, transform, union } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

const card = looseObject({ name: string(), imageUri: string(), voiceUrl: textOrEmpty })
export type WordCard = InferOutput<typeof card>

/** A page of cards: some servers send only the cards, others also how many there are. */
const cardPage = union([
  listOf(card),
  pipe(
    object({ content: listOf(card) }),
    transform(({ content }) => content),
  ),
])

/** The cards that a child has won, page by page from 0. */
export const fetchNewCardPage = (page: number, size: number, levelId?: number) =>
  api.get('/v1/newStuCard/page', { page, size, levelId: levelId || undefined }, { result: cardPage, offline: 'giveUp' })

/** The latest cards, for the page that shows them all. */
export const fetchCardPage = (options: RequestOptions = {}) =>
  api.get('/v1/stuCard/page', { page: 0, size: 20 }, { ...options, result: cardPage })

const owned = listOf(object({ card }))
const gameCards = object({ userCardsHard: owned, userCardsSimple: owned })

/** The cards for a game, those that are nearly forgotten first. Nothing where the server doesn't answer. */
export async function fetchGameCards(): Promise<WordCard[] | undefined> {
  const asked = { amount: 0, duration: 90 }
  const reply = await api.get('/v1/newStuCard/getGameCard', asked, { result: gameCards, offline: 'giveUp' })
  if (!reply?.ok) return undefined
  const { userCardsHard = [], userCardsSimple = [] } = reply.result ?? {}
  // Of two cards with the same word one is left out, since only one would be right.
  const cards = new Map<string, WordCard>()
  for (const { card } of [...userCardsHard, ...userCardsSimple]) cards.set(card.name, card)
  return [...cards.values()]
}

export const voiceOf = ({ name, voiceUrl }: WordCard) => (voiceUrl || `${name.toLowerCase()}.mp3`).replaceAll(' ', '_')
