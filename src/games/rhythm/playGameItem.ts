import { retry } from '@/core/net/retry'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { quizSettings } from '@/core/user/profileSettings'
import { startSpeechEvaluation, stopSpeechEvaluation } from '@/media/speech'
import { shuffled } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { BeatWordOption, BeatWordsGame, ChoiceTouch } from './BeatWordsGame'
import { beatMs } from './beat'
import { type Asking, askingOf, type GameItem, type Question } from './gameItems'
import { type ItemFiles, voiceOf } from './ItemFiles'
import type { RoundReports } from './RoundReports'
import type { Turn } from './Turn'

const repeatMs = 3000
/** How long the game waits before it reminds a child that hasn't answered, in milliseconds. */
const thinkingMs = 2250
const speakSeconds = 10
/**
 * How long the old card stays while the next item's files are loading, and how long the partner then dances without a
 * card, in milliseconds.
 */
const onItsWayMs = { unnoticed: 300, longest: 10_000 }

/** Plays one item until the child has answered it. */
export async function playGameItem(
  game: BeatWordsGame,
  turn: Turn,
  item: GameItem,
  reports: RoundReports,
): Promise<void> {
  if (!(await hasArrived(game, turn, item, reports.files))) {
    notices.toast('网络错误，请切换网络重试！')
    return game.gameEnd('user_quit')
  }
  if (item.type === 'flow') return showFlowItem(game, turn, item, reports)
  if (item.type === 'check') return showCheckItem(game, turn, item, reports)
  return nextChallenge(game, turn, item, reports)
}

/** Waits for the picture and voice of an item. False where they can't be loaded. */
export async function hasArrived(game: BeatWordsGame, turn: Turn, item: GameItem, files: ItemFiles): Promise<boolean> {
  const coming = retry(
    () => files.load(item),
    () => true,
  ).then(
    () => true,
    () => false,
  )
  if (await turn.until(Promise.race([coming, game.clock.wait(onItsWayMs.unnoticed)]))) return true
  const card = await turn.until(game.scene.card)
  game.clearChoices()
  await turn.until(card.putAway())
  return turn.until(Promise.race([coming, game.clock.wait(onItsWayMs.longest).then(() => false)]))
}

type Of<Type extends GameItem['type']> = Extract<GameItem, { type: Type }>

/** Teaches a word with its sentences: the child hears and reads them, and taps along to the beat. */
async function showFlowItem(game: BeatWordsGame, turn: Turn, item: Of<'flow'>, reports: RoundReports): Promise<void> {
  const card = await turn.until(game.scene.card)
  for (const example of item.examples) {
    const { en, zh, image } = example
    const texts = quizSettings.zhQuestions && zh ? [en, zh] : [en]
    await turn.until(card.change({ texts, marked: item.word, above: image }))
    const touch = await askAloud(game, turn, en, [{ index: 1, text: '' }])
    judgeBeat(game, touch)
    game.score.addWordCount(en)
    game.score.skillCounts.countSkill('Reading', true)
    if (example === item.examples.at(-1)) reports.recordWordResult(item, 1, turn.timeSpent)
    await turn.wait(600)
  }
}

/** Asks whether the child knows this word. */
async function showCheckItem(game: BeatWordsGame, turn: Turn, item: Of<'check'>, reports: RoundReports): Promise<void> {
  const card = await turn.until(game.scene.card)
  await turn.until(card.change({ texts: [item.word], above: item.image }))
  const choices = [
    { index: 0, text: '不认识' },
    { index: 1, text: '认识' },
  ]
  const touch = await waitReminding(game, turn, choices, thinkingMs, () => card.play('timeout'))
  reports.recordWordResult(item, touch.index, turn.timeSpent)
  game.score.addWordCount(item.word)
  game.score.skillCounts.countSkill('Reading', true)
  judgeBeat(game, touch)
  await turn.wait(900)
  game.clearChoices()
}

/** Shows the child how well it has hit the beat, where no answer is wrong. */
function judgeBeat(game: BeatWordsGame, touch: ChoiceTouch): void {
  const onBeat = game.isOnBeat(touch.time)
  if (onBeat) game.score.registerPerfect()
  else game.score.registerNonPerfect()
  game.praise(touch, onBeat ? 'perfect' : 'good')
}

async function nextChallenge(
  game: BeatWordsGame,
  turn: Turn,
  item: Of<'challenge'>,
  reports: RoundReports,
): Promise<void> {
  const { question, skill } = item
  debugLog(`type id ::: ${question.question_type_id}`)
  const asking = askingOf(question)
  const card = await turn.until(game.scene.card)
  for (;;) {
    const { card: text, picture, above, caption } = asking
    await turn.until(card.change({ texts: text ? [text] : [], picture, above, caption }))
    debugLog(`_nextChallenge ::: ${question.question_type_id} text:${text} assessText:${asking.assess}`)
    if (asking.assess) return playSpeaking(game, turn, item, asking, reports)
    const [answer = ''] = question.options
    const touch = await askAloud(
      game,
      turn,
      asking.spoken,
      shuffled(question.options).map((text, index) => ({ index, text })),
    )
    const chosen = game.choices.find(({ index }) => index === touch.index)?.text
    const right = chosen === answer
    const next = Math.round(game.msToNextBeat(touch.time))
    debugLog(`selectCallback ::: ${chosen}   ${next}`)
    debugLog(`超过点${beatMs - next},下一个点  ${next}`)
    reports.recordWordResult(item, right, turn.timeSpent, skill)
    game.score.addWordCount(answer)
    if (skill) game.score.skillCounts.countSkill(skill, right)
    const onBeat = right && game.isOnBeat(touch.time)
    if (onBeat) game.score.registerPerfect()
    else game.score.registerNonPerfect()
    await tellResult(game, turn, touch, right, onBeat)
    game.clearChoices()
    if (right || game.mode === 'rhythm' || !quizSettings.showAnswerAnalysis || !question.answer_analysis) return
    await showAnswerAnalysis(game, turn, question)
  }
}

async function tellResult(
  game: BeatWordsGame,
  turn: Turn,
  touch: ChoiceTouch,
  right: boolean,
  onBeat: boolean,
): Promise<void> {
  if (right) game.score.addScore()
  await showReaction(game, turn, touch, right, onBeat)
}

/** The praise for an answer, and what the partner does then. */
const reactions = {
  rightOnBeat: { praise: 'perfect', action: 'rhythm' },
  right: { praise: 'good', action: 'correct' },
  wrong: { praise: 'miss', action: 'error' },
} as const

function reactionTo(right: boolean, onBeat: boolean) {
  if (!right) return reactions.wrong
  return onBeat ? reactions.rightOnBeat : reactions.right
}

/** Shows how well the child has answered: best is the right answer on the beat. */
export async function showReaction(
  game: BeatWordsGame,
  turn: Turn,
  touch: ChoiceTouch,
  right: boolean,
  onBeat: boolean,
): Promise<void> {
  const { praise, action } = reactionTo(right, onBeat)
  game.praise(touch, praise)
  const card = await turn.until(game.scene.card)
  await turn.until(card.play(action))
}

/** A wrong answer is explained; then the same question comes again. */
async function showAnswerAnalysis(game: BeatWordsGame, turn: Turn, { answer_analysis }: Question): Promise<void> {
  const { text = '', image = '' } = answer_analysis ?? {}
  if (!text && !image) return
  const card = await turn.until(game.scene.card)
  game.analyse(true)
  await turn.until(card.change({ texts: [text], above: image }))
  if (text) await speakWord(game, turn, text)
  await turn.wait(600)
  game.analyse(false)
}

/** Says the text, and again every few seconds until the child answers. */
async function askAloud(
  game: BeatWordsGame,
  turn: Turn,
  text: string,
  choices: BeatWordOption[],
): Promise<ChoiceTouch> {
  if (!text) return waitReminding(game, turn, choices, repeatMs)
  await speakWord(game, turn, text)
  const touch = await waitReminding(game, turn, choices, repeatMs, () => speakWord(game, turn, text))
  game.audio.stopAll()
  return touch
}

/** Repeats a reminder until the child has answered. */
async function waitReminding(
  game: BeatWordsGame,
  turn: Turn,
  choices: BeatWordOption[],
  everyMs: number,
  remind?: () => Promise<void>,
): Promise<ChoiceTouch> {
  const card = await turn.until(game.scene.card)
  turn.ask()
  let answered = false
  const wait = async () => {
    void card.play('wait', true)
    await turn.wait(everyMs)
    if (answered || !remind) return
    await remind()
    if (!answered) void wait()
  }
  void wait()
  const touch = await turn.until(game.waitForTouch(choices))
  answered = true
  return touch
}

export async function speakWord(game: BeatWordsGame, turn: Turn, text: string): Promise<void> {
  const card = await turn.until(game.scene.card)
  void card.play('speak', true)
  const { globalSpeed: speed } = AppState.instance
  const path = voiceOf(text)
  debugLog(`播放音频 ：：： ${path}`)
  await turn.until(game.audio.playSingleAudio(path, { speed }))
}

/** Lets the child touch the microphone, on the beat if it can, and say the words. */
async function playSpeaking(
  game: BeatWordsGame,
  turn: Turn,
  item: GameItem,
  asking: Asking,
  reports: RoundReports,
): Promise<void> {
  if (asking.spoken) await speakWord(game, turn, asking.spoken)
  const { touch, score, reason, ...heard } = await hearWords(game, turn, asking)
  game.score.addWordCount(asking.assess)
  // Without a microphone nobody can speak: the answer isn't counted.
  if (reason && reason !== 'silent') return
  const right = score > 6
  reports.recordWordResult(item, right, turn.timeSpent, 'Speaking')
  game.score.skillCounts.countSkill('Speaking', right)
  const onBeat = right && heard.onBeat
  if (onBeat) game.score.registerPerfect()
  await tellResult(game, turn, touch, right, onBeat)
}

/** Records the child. After a pause or a call the recording begins again. */
async function hearWords(game: BeatWordsGame, turn: Turn, { assess: text, spoken }: Asking) {
  const card = await turn.until(game.scene.card)
  const sayAgain = spoken ? () => speakWord(game, turn, spoken) : undefined
  const speaking = { listening: false, loudness: 0 }
  for (;;) {
    game.speak(speaking)
    const touch = await waitReminding(game, turn, [], repeatMs, sayAgain)
    game.audio.stopAll()
    void card.play('wait', true)
    const onBeat = game.isOnBeat(touch.time)
    debugLog('mic down:::')
    game.applyModeVolume(0.1)
    game.speak({ ...speaking, listening: true, onBeat })
    const endOnPause = game.clock.onPause(paused => {
      if (paused) stopSpeechEvaluation()
    })
    const reading = startSpeechEvaluation(text.toLowerCase(), {
      maxRecordSeconds: speakSeconds,
      signal: game.signal,
      isBeginner: AppState.instance.isBeginner,
      onIntensity: game.hear,
    })
    const { score, reason } = await turn.until(reading.finally(endOnPause))
    game.applyModeVolume(1)
    if (reason === 'interrupted' || reason === 'dropped') continue
    game.speak(undefined)
    return { touch, onBeat, score, reason }
  }
}
