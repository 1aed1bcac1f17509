import type { SkillType } from '@/core/enumerations'
import { newId } from '@/core/net/ApiClient'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { draftRound, type GameSubject, type Round, reportRound } from '@/words'
import { type GameItem, itemsOf } from './gameItems'
import { ItemFiles } from './ItemFiles'

interface WordResult {
  wordUuid: string
  results: object[]
}

/** The number of answers that are sent together, at the latest. */
const mostResults = 20

/**
 * The items of a game with the child's answers. These are sent to the server while the game goes on, and the server may
 * send more questions: those that went wrong are asked again.
 */
export class RoundReports {
  /** The items that are still to be played; the first one is open. */
  readonly items: GameItem[]
  readonly files = new ItemFiles()
  private results: WordResult[] = []
  /** The name under which the answers are noted until they are sent. */
  private draft = newId()
  private roundNumber = 2
  private enough: number

  constructor(
    private readonly subject: GameSubject,
    { stages }: Round,
  ) {
    this.items = stages.flatMap(itemsOf)
    this.enough = this.computeGoalCount()
  }

  /** Notes an answer. `result` is right or wrong, or 0 or 1 where the child has judged itself. */
  recordWordResult(item: GameItem, result: boolean | number, timeSpent: number, skill: SkillType = 'Reading'): void {
    const answer = {
      mode: item.type,
      result,
      dimension: skill.toLowerCase(),
      timeSpent,
      timestamp: clock.now(),
    }
    this.results.push({ wordUuid: item.uuid, results: [answer] })
    void draftRound(this.subject, this.exchange(false), this.draft)
  }

  /**
   * Sends the answers, where they are enough for a report or `now` is set: from then on the device keeps them until the
   * server has them. New items come before the last one is over.
   */
  async requestNextRound({ now = false, last = false } = {}): Promise<void> {
    const { results } = this
    const isEnough = results.length >= this.enough || !this.items.length
    const isDue = now ? results.length > 0 : isEnough || last
    if (!isDue) return
    debugLog('未完成 uuid')
    const answering = reportRound(this.subject, this.exchange(!last), this.draft)
    this.results = []
    this.draft = newId()
    const answer = await answering
    const { round, refusal } = await answer()
    if (refusal !== undefined) this.results.unshift(...results)
    if (round) this.take(round)
    else debugLog('❌ 获取数据错误')
  }

  private exchange(continueLearning: boolean) {
    const of = (type: GameItem['type']) => this.items.filter(item => item.type === type)
    return {
      roundNumber: this.roundNumber,
      continueLearning,
      wordResults: this.results,
      unfinishedWords: {
        unCheckUuids: of('check').map(({ uuid }) => uuid),
        unFlowUuids: of('flow').map(({ uuid }) => uuid),
        unChallenges: of('challenge').map(item => ({
          uuid: item.uuid,
          skillType: item.type === 'challenge' ? (item.skill ?? '') : '',
        })),
      },
    }
  }

  private take({ roundNumber, stages }: Round): void {
    this.roundNumber = roundNumber
    const more = stages.flatMap(itemsOf)
    if (!more.length) return
    this.items.push(...more)
    this.enough = this.computeGoalCount()
    void this.files.preload(more)
  }

  private computeGoalCount(): number {
    const { length } = this.items
    return length < 31 ? Math.floor(length / 2) : mostResults
  }
}
