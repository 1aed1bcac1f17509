import type { SkillType } from '@/core/enumerations'
import { shuffle } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { Dealer } from './Dealer'
import { entriesOf, type GameJson, type RoundConfig } from './gameJson'
import { type AnswerPiece, QuestionItem } from './questions'
import type { Prompt } from './WhackHud'
import { oneOf } from './yard'

/** Chooses the next question of a round and its mode: written, spoken or as a picture, whole or with gaps. */
export class Asker {
  current?: QuestionItem
  private list = 0
  private mode = ''
  private gaps = ''
  private questions: QuestionItem[] = []
  private dealer = new Dealer([])
  private index = -1

  constructor(
    private readonly game: GameJson,
    private readonly config: RoundConfig,
    /** Called when all words are asked again, in another mode. */
    private readonly beginsAnew: () => void,
  ) {}

  /** Goes on to the next missing piece of the question, or to the next question. False where all were asked. */
  goOn(): boolean {
    if (this.current && !this.current.isSolved) return true
    this.current?.resetAnswers()
    if (this.index + 1 >= this.questions.length && !this.chooseGameMode()) return false
    this.index++
    this.current = this.questions[this.index]
    return true
  }

  /** Leads to the next question, whatever is missing of this one. */
  giveUp(): void {
    this.dealer.restart(this.index + 1)
    this.current = undefined
  }

  /** Gives the pieces for `count` new moles; none of them is on the meadow already. */
  dealOptions(count: number, up: readonly AnswerPiece[]): AnswerPiece[] {
    return this.current ? this.dealer.deal(count, this.current, up) : []
  }

  get showsPictures(): boolean {
    return this.mode.startsWith('G')
  }

  /** The skills that an answer trains. */
  get skills(): readonly SkillType[] {
    const trained: SkillType[] = []
    if (this.askedKinds.includes('V')) trained.push('Listening')
    if (this.askedKinds.includes('W')) trained.push('Reading')
    if (this.gaps) trained.push('Writing')
    // A picture or a Chinese word is asked for: then the moles' own words have to be read.
    return trained.length ? trained : ['Reading']
  }

  promptFor({ entry, flow }: QuestionItem, hasPicture: (name: string) => boolean): Prompt {
    const { askedKinds } = this
    const reads = askedKinds.includes('W') || this.config.game_type !== 'whack_words'
    const picture = askedKinds.includes('G') && hasPicture(entry.image) ? entry.image : ''
    const english = reads ? flow : []
    const chinese = askedKinds.includes('Z') ? entry.chinese : ''
    // Where the picture is missing, or there is nothing else to tell the word by, it is heard.
    const isLacking = askedKinds.includes('G') ? !picture : !english.length && !chinese
    return { picture, voice: askedKinds.includes('V') || isLacking, english, chinese }
  }

  /** The letters of what is asked in the current mode; the mode's first letter tells what the moles carry. */
  private get askedKinds(): string {
    return this.mode.slice(1)
  }

  /** Draws a mode from the next list, for which all words are asked again. False where there is no other list. */
  private chooseGameMode(): boolean {
    const modes = this.config.hint_type[this.list]
    this.list++
    const entries = entriesOf(this.game, this.config)
    if (!modes || !entries.length) return false
    this.beginsAnew()
    this.mode = oneOf(modes) ?? ''
    this.gaps = oneOf(this.config.completion_mode[this.mode] ?? []) ?? ''
    const hint = { mode: this.gaps, keyWords: this.game.key_words, sightWords: this.game.sight_words }
    this.questions = entries.map(entry => new QuestionItem(entry, hint))
    shuffle(this.questions)
    this.dealer = new Dealer(this.questions)
    this.index = -1
    debugLog(`游戏模式选择 :::: ${this.mode}   ${this.gaps}`)
    return true
  }
}
