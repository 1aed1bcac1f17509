import { Application } from 'pixi.js'
import type { InferInput } from 'valibot'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { teachPageArguments } from '@/core/routes/routeArguments'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { childSettings } from '@/core/user/childSettings'
import { StageClock } from '@/media/animation/stage'
import { GameAudioPlayer, type VoiceOptions } from '@/media/sound/GameAudioPlayer'
import { loadSound } from '@/media/sound/soundFiles'
import { SpeechEvaluator } from '@/media/speech/SpeechEvaluator'
import { nextFrame } from '@/platform/frames'
import { Play } from './player/Play'
import { SelectView } from './player/SelectView'
import { TeachGameUi } from './player/TeachGameUi'
import { LessonCharacter } from './stage/LessonCharacter'

export interface Rehearsal {
  lesson: InferInput<typeof teachPageArguments>
  /** Whether each question is answered wrongly the first time. */
  answersWrong: boolean
  /** Whether the questions after a story are left out. */
  isStoryAlone: boolean
  /** How often `look` is called, in milliseconds of the stage's time; otherwise once at each line and question. */
  everyMs?: number | undefined
  /** Called with what happens on the stage, for a picture of it: the stage stands still until the promise is done. */
  look(what: string): Promise<void>
}

const stepMs = 40
/** The longest pause without a voice, in seconds: after a longer one, a child thinks that something is broken. */
const longestPause = 3

/**
 * Plays a lesson to its last item, as fast as the machine can, with a child that reads and answers everything. Gives what
 * the ear would notice: voices that speak at once or are cut off, and pauses without an event. A page rehearses once.
 */
export async function rehearse({ lesson, answersWrong, isStoryAlone, everyMs, look }: Rehearsal): Promise<string[]> {
  const watcher = new Watcher(look, everyMs === undefined)
  const advance = leadClock(watcher)
  countActions(watcher)
  drawOnlyForPictures(watcher)
  replaceVoices(watcher)
  replaceChild(watcher, answersWrong)
  let over = false
  void endOfPlay(isStoryAlone).then(() => {
    over = true
  })

  childSettings.set('first-assess', false)
  await prepareLessonScript({ level: lesson.courseLevel, name: lesson.courseFileID, script: lesson.script })
  void pushRouteByName('/teach_page', lesson)
  let lookedAt = 0
  while (!over) {
    await (watcher.moves ? nextTask() : nextFrame())
    await watcher.looking
    if (watcher.moves) advance()
    if (!everyMs || watcher.clock.now - lookedAt < everyMs) continue
    lookedAt = watcher.clock.now
    await watcher.see('')
  }
  return watcher.notes
}

/** Whoever watches a rehearsal: what it has noticed, by the lesson's own time. */
class Watcher {
  readonly notes: string[] = []
  clock = new StageClock()
  /**
   * How many moves go on on the stage. While there are none, the stage waits for a file, whose time isn't the lesson's:
   * the clock stands still.
   */
  moves = 0
  /** Pending while a picture is taken. */
  looking: Promise<void> | undefined
  private voices = 0
  private silentSince = 0

  constructor(
    private readonly look: Rehearsal['look'],
    private readonly seesEvents: boolean,
  ) {}

  see(what: string): Promise<void> {
    const seen = (this.looking ?? Promise.resolve()).then(async () => {
      await comeToRest()
      await this.look(`${this.second} ${what}`)
      if (this.looking === seen) this.looking = undefined
    })
    this.looking = seen
    return seen
  }

  async seeEvent(what: string): Promise<void> {
    if (this.seesEvents) await this.see(what)
  }

  async count(move: Promise<void>): Promise<void> {
    this.moves++
    await move
    this.moves--
  }

  voiceBegins(name: string): void {
    const silence = (this.clock.now - this.silentSince) / 1000
    if (this.voices) this.note(`two voices at once: ${name}`)
    else if (silence > longestPause) this.note(`${silence.toFixed(1)} s without a voice before ${name}`)
    this.voices++
  }

  voiceEnds(): void {
    this.voices--
    this.breakSilence()
  }

  voicesStop(): void {
    if (this.voices) this.note('a voice is cut off')
  }

  /** Something else has happened than a voice, so that a pause begins anew. */
  breakSilence(): void {
    this.silentSince = this.clock.now
  }

  note(what: string): void {
    this.notes.push(`${this.second} ${what}`)
  }

  private get second(): string {
    return (this.clock.now / 1000).toFixed(1)
  }
}

/** Stops the clock of the stage. Gives the function that lets it go a step further. */
function leadClock(watcher: Watcher): () => void {
  const { advance, wait, tween } = StageClock.prototype
  StageClock.prototype.advance = function () {
    watcher.clock = this
  }
  StageClock.prototype.wait = function (milliseconds) {
    return watcher.count(wait.call(this, milliseconds))
  }
  StageClock.prototype.tween = function (...move) {
    return watcher.count(tween.apply(this, move))
  }
  return () => advance.call(watcher.clock, stepMs)
}

function countActions(watcher: Watcher): void {
  const { playAction, react } = LessonCharacter.prototype
  /** True while a reaction begins, such as a nod: the lesson doesn't wait for its end. */
  let isBeside = false
  LessonCharacter.prototype.playAction = function (action, loop) {
    const acted = playAction.call(this, action, loop)
    return loop || isBeside ? acted : watcher.count(acted)
  }
  LessonCharacter.prototype.react = function (action) {
    isBeside = true
    const reaction = react.call(this, action)
    isBeside = false
    return reaction
  }
}

function drawOnlyForPictures(watcher: Watcher): void {
  const { render } = Application.prototype
  Application.prototype.render = function () {
    if (watcher.looking) render.call(this)
  }
}

/** Lets voices take their time without a sound. */
function replaceVoices(watcher: Watcher): void {
  const { stopAll } = GameAudioPlayer.prototype
  GameAudioPlayer.prototype.playBgm = async () => {}
  GameAudioPlayer.prototype.playSfx = () => ''
  GameAudioPlayer.prototype.playSingleAudio = async (path: string, { speed = 1, follow }: VoiceOptions = {}) => {
    const name = path.replace(/.*\/|\.\w+$/g, '').replaceAll('_', ' ')
    const milliseconds = (((await loadSound(path))?.duration ?? 0) * 1000) / speed
    if (!milliseconds) watcher.note(`no voice: ${name}`)
    watcher.voiceBegins(name)
    const { clock } = watcher
    const began = clock.now
    const end = clock.everyFrame(() => follow?.(((clock.now - began) / 1000) * speed))
    await clock.wait(milliseconds / 2)
    await watcher.seeEvent(name)
    await clock.wait(milliseconds / 2)
    end()
    follow?.((milliseconds / 1000) * speed)
    watcher.voiceEnds()
  }
  GameAudioPlayer.prototype.stopAll = function () {
    watcher.voicesStop()
    stopAll.call(this)
  }
}

/** A child that reads everything well, and chooses an answer. */
function replaceChild(watcher: Watcher, answersWrong: boolean): void {
  SpeechEvaluator.prototype.start = async (text, answer, { onOpen, onWords } = {}) => {
    onOpen?.()
    const words = text.split(' ').map(word => ({ word, score: 9 }))
    await watcher.clock.wait(700)
    onWords?.(words.slice(0, Math.ceil(words.length / 2)))
    await watcher.seeEvent(`CHILD: ${text}`)
    await watcher.clock.wait(700)
    watcher.breakSilence()
    answer(JSON.stringify({ score: '9', voicePath: '' }), words)
  }
  const { ask } = SelectView.prototype
  const askedBefore = new WeakSet<SelectView>()
  SelectView.prototype.ask = function () {
    const answer = ask.call(this)
    const isWrong = answersWrong && !askedBefore.has(this)
    askedBefore.add(this)
    void watcher.clock.wait(1500).then(async () => {
      await watcher.seeEvent('CHILD chooses')
      const option = this.options.find(({ index }) => (isWrong ? index > 0 : index === 0))
      watcher.breakSilence()
      if (option) this.onOptionTapped(option)
    })
    return answer
  }
  TeachGameUi.prototype.choose = async () => {
    await watcher.clock.wait(500)
    return 'next'
  }
}

/** Resolves after the last item. The moles' game isn't rehearsed, nor the settlement: the play never returns. */
function endOfPlay(isStoryAlone: boolean): Promise<void> {
  const { runScriptList } = Play.prototype
  return new Promise(end => {
    Play.prototype.runScriptList = async function (items, start) {
      const lastLine = items.findLastIndex(({ type }) => type === 'dialogue')
      const played = items.filter(({ type }, index) => type !== 'game' && (!isStoryAlone || index <= lastLine))
      await runScriptList.call(this, played, start)
      end()
      return new Promise(() => {})
    }
  })
}

/** Resolves after all that the app has asked for meanwhile is handled. */
function nextTask(): Promise<void> {
  return new Promise(done => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => {
      port1.close()
      done()
    }
    port2.postMessage(undefined)
  })
}

/** Waits for cards and buttons, which move in the page's own time, and not in the stage's. */
async function comeToRest(): Promise<void> {
  await nextFrame()
  for (const animation of document.getAnimations())
    if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish()
  await nextFrame()
}
