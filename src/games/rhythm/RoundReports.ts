import type { SkillType } from '@/core/enumerations'
import { prepareLessonScript } from '@/lesson'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { collectLessonScripts, type GameSubject, type Round, reportLastRound, requestRound } from '@/words'
import { type GameItem, itemsOf } from './gameItems'

interface WordResult {
  wordUuid: string
  results: object[]
}

/** So many answers are sent at once, at the latest. */
const mostResults = 20

/**
 * The items of a game, and how each went. The server hears of the answers while the game goes on, and may send more to ask: what
 * was wrong comes again. What it hasn't confirmed is sent with the next report.
 */
export class RoundReports {
  /** What is still to be played; the first one is open. */
  readonly items: GameItem[]
  private results: WordResult[] = []
  private roundNumber = 2
  private enough: number
  private sending: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly subject: GameSubject,
    { stages }: Round,
  ) {
    this.items = stages.flatMap(itemsOf)
    this.enough = this.computeGoalCount()
  }

  /** `result` is yes or no; of a judgement of one's own, 0 or 1. */
  recordWordResult(item: GameItem, result: boolean | number, askedAt: number, skill: SkillType = 'Reading'): void {
    const answer = {
      ...{ mode: item.type, result, dimension: skill.toLowerCase() },
      ...{ timeSpent: clock.elapsed() - askedAt, timestamp: clock.now() },
    }
    this.results.push({ wordUuid: item.uuid, results: [answer] })
  }

  /** Sends what there is, once it is worth a report; more comes before the last item is over. */
  requestNextRound({ last = false } = {}): Promise<unknown> {
    const isDue = () => this.results.length >= this.enough || !this.items.length
    this.sending = this.sending.then(async () => {
      if (last) await this.sendLast()
      else if (isDue()) await this.send()
    })
    return this.sending
  }

  private exchange() {
    const of = (type: GameItem['type']) => this.items.filter(item => item.type === type)
    return {
      ...{ roundNumber: this.roundNumber, wordResults: [...this.results] },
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

  /** From now on the device keeps them for the server; after a break the game goes on without them. */
  private async sendLast(): Promise<void> {
    const exchange = this.exchange()
    await reportLastRound(this.subject, exchange)
    this.forget(exchange.wordResults)
    this.roundNumber++
  }

  private async send(): Promise<void> {
    const exchange = this.exchange()
    const reply = await requestRound(this.subject, exchange).catch(error => debugLog(`❌ 获取数据错误 ${error}`))
    if (!reply?.ok || !reply.result) return
    this.forget(exchange.wordResults)
    const { roundNumber, stages } = reply.result
    this.roundNumber = roundNumber
    const more = stages.flatMap(itemsOf)
    if (!more.length) return
    this.items.push(...more)
    this.enough = this.computeGoalCount()
    void prepareLessonScript({ script: { scripts: collectLessonScripts(stages) }, ahead: true })
  }

  private forget(told: WordResult[]): void {
    this.results = this.results.filter(result => !told.includes(result))
  }

  private computeGoalCount(): number {
    const { length } = this.items
    return length < 31 ? Math.floor(length / 2) : mostResults
  }
}
