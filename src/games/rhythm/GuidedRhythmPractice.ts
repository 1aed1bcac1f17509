import { makeAutoObservable } from 'mobx'
import { array, fallback, parse, unknown } from 'valibot'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { readAssetJson } from '@/core/resources/ResourceCache'
import { SkeletonPlayer } from '@/media/animation'
import { shuffled, wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import type { BeatWordsGame, ChoiceTouch } from './BeatWordsGame'
import { beatMs, hiddenDelay, lateness } from './beat'
import { askingOf, type GameItem, itemsOf } from './gameItems'
import { ItemFiles } from './ItemFiles'
import { hasArrived, showReaction, speakWord } from './playGameItem'
import type { Praise } from './RhythmScene'
import { Turn } from './Turn'

const hits = 3
/** How long the stick falls until it hits the drum, in milliseconds. */
const fallMs = 300
const tips = [
  'Moq做示范，感受节奏',
  '看提示感受节奏，点击小鼓尝试获得Perfect',
  '感受音乐节奏，点击小鼓获得Perfect',
  '选择正确答案，感受节奏，点击小鼓获得Perfect',
]
const voices = ['06-I', '06-J', '06-K', '06-O']

type Asks = 'begin' | 'end' | undefined

/** The practice in four steps: the child sees the beat, hits it with a hint, hits it by ear, and hits the right answer. */
export class GuidedRhythmPractice {
  /** The number of the step, from 1 to 4. */
  step = 0
  count = 0
  asks: Asks = 'begin'
  /** The stick that falls onto the drum with the beat, while the child learns when to hit. */
  readonly stick = new SkeletonPlayer('assets/x/spine/drum_Prompt/drum_Prompt', { animation: 'stand' })
  readonly over: Promise<void>
  private answer: (yes: boolean) => void = () => {}
  private finish: () => void = () => {}
  private readonly turn: Turn
  private readonly files = new ItemFiles()

  constructor(private readonly game: BeatWordsGame) {
    this.turn = new Turn(game.clock)
    this.over = new Promise(resolve => {
      this.finish = resolve
    })
    makeAutoObservable<this, 'game' | 'turn' | 'files'>(
      this,
      { game: false, turn: false, files: false, over: false, stick: false },
      { autoBind: true },
    )
  }

  /** Plays the practice. Done when the child has come to its end, or left it. */
  async run(): Promise<void> {
    appSettings.set('first-bw', false)
    void this.steps().then(this.finish)
    await this.over
    this.stick.dispose()
    this.files.dispose()
  }

  quit(): void {
    this.turn.end()
    this.finish()
  }

  reply(yes: boolean): void {
    this.asks = undefined
    this.answer(yes)
  }

  get tip(): string {
    return tips[this.step - 1] ?? ''
  }

  private async steps(): Promise<void> {
    if (!(await this.ask('begin'))) return
    const questions = bringQuestions(this.files)
    // Where the practice interrupts a game, the friend still holds the card of its last word.
    void this.game.scene.card.then(card => card.putAway())
    void this.enter(1)
    await this.show()
    void this.enter(2)
    void this.hint()
    await this.hitBeats()
    void this.enter(3)
    await this.hitBeats()
    // The first question is heard after Moq's words, and not over them.
    await this.turn.until(this.enter(4))
    await this.answerQuestions(await questions)
    await this.ask('end')
    if (!appSettings.getFlag('guide-enter-bw')) return
    trackAnalyticsEvent('beatwords_first_mid_complete_click')
    appSettings.remove('guide-enter-bw')
  }

  private ask(what: Asks): Promise<boolean> {
    this.asks = what
    return this.turn.until(
      new Promise(resolve => {
        this.answer = resolve
      }),
    )
  }

  /** Begins a step. Done when Moq has explained it. */
  private enter(step: number): Promise<void> {
    this.step = step
    this.count = 0
    this.game.choices = step === 4 ? [] : [{ index: 1, text: '' }]
    return this.game.audio.say(`assets/x/music/guide/${voices[step - 1]}.mp3`)
  }

  /** Moq hits the drum on the beat, with time to see it. */
  private async show(): Promise<void> {
    const { turn } = this
    await turn.wait(beatMs)
    while (this.count < hits) {
      await this.swing()
      debugLog(`update point ${Math.round(this.game.msToNextBeat(performance.now()))}`)
      this.beat('perfect')
      await turn.wait(beatMs * 2)
    }
    await turn.wait(500)
  }

  private async hint(): Promise<void> {
    while (this.step === 2) await this.swing()
  }

  /** Lets the stick fall. Done on the beat, for which the music doesn't wait while a slow tablet draws. */
  private async swing(): Promise<void> {
    const { game, turn, stick } = this
    await turn.until(wait((game.msToNextBeat(performance.now()) + beatMs - fallMs) % beatMs))
    void stick.play('hit')
    await turn.until(wait(fallMs))
  }

  /** The child hits the beat. In the step without the stick, this also measures how late the tablet's sound is heard. */
  private async hitBeats(): Promise<void> {
    const { game, turn } = this
    const late: number[] = []
    if (this.step === 3) appSettings.remove('bw-delay')
    while (this.count < hits) {
      const touch = await turn.until(game.waitForTouch())
      late.push(lateness(game.msToNextBeat(touch.time)))
      if (game.isOnBeat(touch.time)) this.beat('perfect', touch)
      else game.praise(touch, 'miss')
      const delay = this.step === 3 ? hiddenDelay(late) : 0
      if (!delay) continue
      appSettings.set('bw-delay', Math.round((appSettings.getNumber('bw-delay') ?? 0) + delay))
      late.length = 0
    }
    await turn.wait(500)
  }

  private beat(how: Praise, touch?: ChoiceTouch): void {
    this.count++
    this.game.praise(touch ?? { index: 1, time: 0, at: { x: innerWidth / 2, y: innerHeight * 0.7 } }, how)
  }

  private async answerQuestions(items: GameItem[]): Promise<void> {
    const { game, turn } = this
    const card = await turn.until(game.scene.card)
    for (const item of items) {
      if (item.type !== 'challenge') continue
      // The practice can do without questions.
      if (!(await hasArrived(game, turn, item, this.files))) return
      const { options } = item.question
      const { card: text, spoken, picture, above, caption } = askingOf(item.question)
      await turn.until(card.change({ texts: text ? [text] : [], picture, above, caption }))
      if (spoken) await speakWord(game, turn, spoken)
      void card.play('wait', true)
      const touch = await turn.until(game.waitForTouch(shuffled(options).map((text, index) => ({ index, text }))))
      const right = game.choices.find(({ index }) => index === touch.index)?.text === options[0]
      await showReaction(game, turn, touch, right, game.isOnBeat(touch.time))
      game.clearChoices()
    }
  }
}

/** Loads the questions with their pictures and voices while the child still learns the beat. */
async function bringQuestions(files: ItemFiles): Promise<GameItem[]> {
  const scripts = parse(fallback(array(unknown()), []), await readAssetJson('assets/x/games/beat_words/test.json'))
  const items = itemsOf({ type: 'challenge', scripts: scripts.map(quiz => ({ uuid: '', quiz: { scriptsAll: quiz } })) })
  void files.preload(items)
  return items
}
