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
  const notes: string[] = []
  const { advance, wait, tween } = StageClock.prototype
  let clock = new StageClock()
  let moves = 0
  let looking: Promise<void> | undefined
  let lookedAt = 0
  let voices = 0
  let silentSince = 0
  const second = () => (clock.now / 1000).toFixed(1)
  const see = (what: string) => {
    const seen = (looking ?? Promise.resolve()).then(async () => {
      await comeToRest()
      await look(`${second()} ${what}`)
      if (looking === seen) looking = undefined
    })
    looking = seen
    return seen
  }
  const seeEvent = async (what: string) => {
    if (!everyMs) await see(what)
  }
  const breakSilence = (what: string) => {
    const silence = (clock.now - silentSince) / 1000
    if (!voices && silence > longestPause)
      notes.push(`${second()} ${silence.toFixed(1)} s without a voice before ${what}`)
  }

  StageClock.prototype.advance = function () {
    clock = this
  }
  /**
   * Counts the moves of the stage. While there are none, the stage waits for a file, whose time isn't the lesson's: the
   * clock stands still.
   */
  const counted = async (move: Promise<void>) => {
    moves++
    await move
    moves--
  }
  StageClock.prototype.wait = function (milliseconds) {
    return counted(wait.call(this, milliseconds))
  }
  StageClock.prototype.tween = function (...move) {
    return counted(tween.apply(this, move))
  }

  const { playAction, react } = LessonCharacter.prototype
  LessonCharacter.prototype.playAction = function (action, loop) {
    const acted = playAction.call(this, action, loop)
    return loop || isBeside ? acted : counted(acted)
  }
  /** True while a reaction begins, such as a nod: the lesson doesn't wait for its end. */
  let isBeside = false
  LessonCharacter.prototype.react = function (action) {
    isBeside = true
    const reaction = react.call(this, action)
    isBeside = false
    return reaction
  }
  const { render } = Application.prototype
  Application.prototype.render = function () {
    if (looking) render.call(this)
  }

  GameAudioPlayer.prototype.playBgm = async () => {}
  GameAudioPlayer.prototype.playSfx = () => ''
  GameAudioPlayer.prototype.playSingleAudio = async (path: string, { speed = 1, follow }: VoiceOptions = {}) => {
    const name = path.replace(/.*\/|\.\w+$/g, '').replaceAll('_', ' ')
    const milliseconds = (((await loadSound(path))?.duration ?? 0) * 1000) / speed
    if (!milliseconds) notes.push(`${second()} no voice: ${name}`)
    breakSilence(name)
    if (voices++) notes.push(`${second()} two voices at once: ${name}`)
    const began = clock.now
    const end = clock.everyFrame(() => follow?.(((clock.now - began) / 1000) * speed))
    await clock.wait(milliseconds / 2)
    await seeEvent(name)
    await clock.wait(milliseconds / 2)
    end()
    follow?.((milliseconds / 1000) * speed)
    voices--
    silentSince = clock.now
  }
  const { stopAll } = GameAudioPlayer.prototype
  GameAudioPlayer.prototype.stopAll = function () {
    if (voices) notes.push(`${second()} a voice is cut off`)
    stopAll.call(this)
  }

  SpeechEvaluator.prototype.start = async (text, answer, { onOpen, onWords } = {}) => {
    onOpen?.()
    const words = text.split(' ').map(word => ({ word, score: 9 }))
    await clock.wait(700)
    onWords?.(words.slice(0, Math.ceil(words.length / 2)))
    await seeEvent(`CHILD: ${text}`)
    await clock.wait(700)
    silentSince = clock.now
    answer(JSON.stringify({ score: '9', voicePath: '' }), words)
  }
  const { ask } = SelectView.prototype
  const askedBefore = new WeakSet<SelectView>()
  SelectView.prototype.ask = function () {
    const answer = ask.call(this)
    const isWrong = answersWrong && !askedBefore.has(this)
    askedBefore.add(this)
    void clock.wait(1500).then(async () => {
      await seeEvent('CHILD chooses')
      const option = this.options.find(({ index }) => index > 0 === isWrong)
      silentSince = clock.now
      if (option) this.onOptionTapped(option)
    })
    return answer
  }
  TeachGameUi.prototype.choose = async () => {
    await clock.wait(500)
    return 'next'
  }

  const ended = new Promise<void>(end => {
    const { runScriptList } = Play.prototype
    Play.prototype.runScriptList = async function (items, start) {
      const lastLine = items.findLastIndex(({ type }) => type === 'dialogue')
      // The moles' game isn't rehearsed.
      const played = items.filter(({ type }, index) => type !== 'game' && (!isStoryAlone || index <= lastLine))
      await runScriptList.call(this, played, start)
      end()
      // The settlement isn't rehearsed: the play never returns.
      return new Promise(() => {})
    }
  })
  let over = false
  void ended.then(() => {
    over = true
  })

  childSettings.set('first-assess', false)
  await prepareLessonScript({ level: lesson.courseLevel, name: lesson.courseFileID, script: lesson.script })
  void pushRouteByName('/teach_page', lesson)
  while (!over) {
    await (moves ? nextTask() : nextFrame())
    await looking
    if (moves) advance.call(clock, stepMs)
    if (!everyMs || clock.now - lookedAt < everyMs) continue
    lookedAt = clock.now
    await see('')
  }
  return notes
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
