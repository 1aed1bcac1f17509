import { type InferOutput, looseObject, nullish, number, object, parse, safeParse, string } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { formOutbox } from '@/core/net/Outbox'
import { isObject } from '@/core/net/parseJson'

/** The word games, by the requests with which the server makes their rounds. */
const games = {
  word_pack_learning: '/v1/srs/generateWordPack',
  review: '/v1/srs/generateReview',
  preview: '/v1/srs/generateWarmup',
  selection_learning: '/v1/srs/generateSelectionLearning',
  assessment: '/v1/srs/generateAssessment',
} as const
type SessionType = keyof typeof games
const isGame = (name: string): name is SessionType => Object.hasOwn(games, name)
/** The kind of a game; an unknown name is a review. */
export function readSessionType(given = ''): SessionType {
  const name = given.toLowerCase()
  return isGame(name) ? name : 'review'
}

/** Words to show, to judge or to ask, in the order in which they come. */
const stage = object({ type: string(), scripts: listOf(looseObject({})) })
const round = looseObject({ roundNumber: nullish(number(), 2), stages: listOf(stage) })
type Stage = InferOutput<typeof stage>
export type Round = InferOutput<typeof round>

/** Reads a round that was passed on to the game's page. */
export const readRound = (json: unknown): Round => parse(round, json)

/** The words that a game is about; each kind of game needs its own field. */
export interface GameSubject {
  sessionType: SessionType
  packId?: number
  /** The child's own id for the pack. */
  stuPackId?: number
  courseId?: number
  wordIds?: string[]
}

interface Exchange {
  /** The number of the round: 1 begins a game. */
  roundNumber: number
  continueLearning?: boolean
  wordResults?: object[]
  unfinishedWords?: object
}

/**
 * Asks the server for a round. Undefined where that failed: the caller tells the child. Without a network, a new game
 * gets the words of the last one.
 */
export function requestRound(subject: GameSubject, exchange: Exchange) {
  const { path, body } = questionOf(subject, exchange)
  const cache = exchange.roundNumber === 1 ? 'whenSlow' : 'never'
  return formApi.post(path, body, { ...inBackground, json: true, result: round, cache })
}

/** Notes the answers during a game, so that a sudden end of the app loses none of them. */
export const draftRound = (subject: GameSubject, exchange: Exchange, draft: string) =>
  formOutbox.draft(draft, { ...questionOf(subject, exchange), json: true })

/** Sends the answers of a game, again and again until they arrive. Gives the function that waits for the server's answer. */
export async function reportRound(subject: GameSubject, exchange: Exchange, draft: string) {
  const answer = await formOutbox.keep({ ...questionOf(subject, exchange), json: true, draft })
  return async () => {
    const { result, refusal } = await answer()
    const { success, output } = safeParse(round, result)
    return { refusal, round: success ? output : undefined }
  }
}

function questionOf(
  { sessionType, packId = 0, stuPackId = 0, courseId = 0, wordIds = [] }: GameSubject,
  { roundNumber, continueLearning = true, wordResults = [], unfinishedWords = {} }: Exchange,
) {
  const ofPack = { stuPackId, packTemplateId: packId, targetMinutes: 0, remainingMinutes: 0 }
  const fieldsByType = {
    word_pack_learning: ofPack,
    review: { targetMinutes: 0, maxWords: 0 },
    preview: { courseId, timeLimit: 0 },
    // The words are sent with the first round; later rounds follow from how that went.
    selection_learning: { selectedWordIds: roundNumber === 1 ? wordIds : [] },
    assessment: ofPack,
  }
  return {
    path: games[sessionType],
    body: {
      sessionType: '',
      roundNumber,
      continueLearning,
      learningSessionId: '',
      previousRoundData: { sessionId: '', wordResults, unfinishedWords },
      ...fieldsByType[sessionType],
    },
  }
}

/** Everything that the stages show or say, for `prepareLessonScript`. */
export function collectLessonScripts(stages: Stage[]): unknown[] {
  return stages.flatMap(({ type, scripts }): unknown[] => {
    if (type === 'check' || type === 'flow') return scripts
    return type === 'challenge' ? scripts.map(({ quiz }) => (isObject(quiz) ? quiz.scriptsAll : undefined)) : []
  })
}
