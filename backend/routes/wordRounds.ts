/*
 * Runs the rounds of the word games. Each request brings the answers to the previous round;
 * nextRound records them and returns the stages to play next. The endpoints differ in the callback
 * that chooses the first round, and two of them also log how many words are learnt or still due.
 * The client sends the round number, while the child's account holds what lasts between requests.
 */
import { array, type InferOutput, nullish, object, optional } from 'valibot'
import type { WordPack } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { flag, text, whole } from '../http/fields'
import type { Account } from '../model/account'
import { logWordsLeft } from '../model/dayLog'
import { dayOf } from '../model/days'
import { takeAnswers, wordResult } from '../words/answers'
import { isLearnt, packById, wordsFor } from '../words/packs'
import { againRound, dueWords, givenRound, judgingRound, learningRound, reviewRound, type Stage } from '../words/rounds'
import { knownCourse } from './known'

/**
 * Only `skillType` may be missing or null; such a question is still asked again.
 */
const unfinishedQuestion = object({ uuid: text, skillType: nullish(text) })

/** What every word game sends: the answers since its last request, and the questions that it still has to ask. */
const exchange = object({
  roundNumber: optional(whole, 1),
  continueLearning: optional(flag, true),
  previousRoundData: optional(
    object({
      wordResults: optional(array(wordResult), () => []),
      unfinishedWords: optional(object({ unChallenges: optional(array(unfinishedQuestion), () => []) }), {}),
    }),
    {},
  ),
})

/**
 * The next round of a game. The first one has the words that `begin` chooses; later ones have what went wrong, until
 * nothing does.
 */
function nextRound(child: Account, sent: InferOutput<typeof exchange>, now: number, begin: () => Stage[]) {
  const { roundNumber, continueLearning, previousRoundData } = sent
  const { wordResults, unfinishedWords } = previousRoundData
  // A new game forgets what the last one asked. This comes before `begin`, so that whatever the
  // first round notes there stays.
  if (roundNumber === 1) child.games.asked = {}
  // Answers are taken before any return, so those sent with `continueLearning` false still count,
  // and the stages chosen below can build on them.
  takeAnswers(child, wordResults, now)
  const next = roundNumber + 1
  // Round 1 answers with number 2 and its first stages, even where `continueLearning` is false, as
  // that is looked at later.
  if (roundNumber === 1) return { roundNumber: next, stages: begin() }
  if (!continueLearning) return { roundNumber: next, stages: [] }
  // Speaking questions that were left open are dropped; others go to againRound by their uuid.
  const waiting = unfinishedWords.unChallenges.filter(({ skillType }) => skillType !== 'Speaking')
  const stillAsked = waiting.map(({ uuid }) => uuid)
  return { roundNumber: next, stages: againRound(child, wordResults, stillAsked) }
}

/**
 * Refuses an unknown pack, where the lists in wordPacks carry on with no word ids. The assessment
 * calls this inside its callback, so only in round 1.
 */
function packWith(child: Account, id: number): WordPack {
  const found = packById(id, child)
  if (!found) throw new Refusal('没有这个单词包', 'COMM_ERR')
  return found.pack
}

/**
 * The fields are taken out of the schema so that endpoints can add their own beside them.
 */
const { entries } = exchange
const ofPack = { ...entries, packTemplateId: whole }

/**
 * Endpoints for the five word games. The server chooses what is taught and asked; the game plays it and reports the
 * answers.
 */
export const wordRounds: Endpoints = {
  'POST /v1/srs/generateWordPack': forChild(ofPack, (child, sent, { now }) => {
    // Found before nextRound runs, so an unknown pack is refused before the child's account
    // changes.
    const pack = packWith(child, sent.packTemplateId)
    const round = nextRound(child, sent, now(), () => {
      // The pack moves to the end without a duplicate: beginning 5 with [3, 5, 8] gives [3, 8, 5].
      // Later rounds don't run this.
      child.begunPacks = [...child.begunPacks.filter(id => id !== pack.id), pack.id]
      return learningRound(child, pack, dayOf(now()))
    })
    // Counted after nextRound, so that the answers of this request are included.
    logWordsLeft(child, { pack: pack.id, learnt: wordsFor(child, pack).filter(isLearnt).length }, now())
    return round
  }),

  'POST /v1/srs/generateReview': forChild(entries, (child, sent, { now }) => {
    const round = nextRound(child, sent, now(), () => reviewRound(child, dayOf(now())))
    // Also counted after the answers are taken, in each round of the review.
    logWordsLeft(child, { stillDue: dueWords(child, dayOf(now())).length }, now())
    return round
  }),

  'POST /v1/srs/generateWarmup': forChild({ ...entries, courseId: whole }, (child, sent, { now }) =>
    nextRound(child, sent, now(), () => givenRound(child, knownCourse(sent.courseId).course ?? { wordIds: [] })),
  ),

  'POST /v1/srs/generateSelectionLearning': forChild(
    { ...entries, selectedWordIds: optional(array(text), () => []) },
    (child, sent, { now }) =>
      nextRound(child, sent, now(), () => givenRound(child, { wordIds: [...new Set(sent.selectedWordIds)] })),
  ),

  'POST /v1/srs/generateAssessment': forChild(ofPack, (child, sent, { now }) =>
    nextRound(child, sent, now(), () => judgingRound(child, packWith(child, sent.packTemplateId))),
  ),
}
