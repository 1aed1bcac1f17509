import { memberNamed, SkillType } from '@/core/enumerations'
import { cardPath } from '@/core/resources/courseAssets'
import { isChild, withChildName } from '@/core/script/childName'
import type { AssessItem } from '@/core/script/scriptItems'
import { AppState } from '@/core/startup/AppState'
import { UserAccount } from '@/core/user/UserAccount'
import type { Reading } from '@/media/speech'
import { stopSpeechEvaluation, uploadAssessmentRecording } from '@/media/speech'
import { AssessView, childsSide } from './AssessView'
import { hearLine } from './hearLine'
import type { Play } from './Play'
import { playLine } from './playLine'

/** How long cards and the child take to slide in. */
export const slideInMs = 800
/** After this many weak readings in a row, a play offers to go on. */
const triesBeforeSkip = 3

/** The child reads a text aloud, as often as it takes or it likes. */
export async function playAssess(play: Play, item: AssessItem): Promise<void> {
  const { stage, ui, counters, lesson } = play
  ui.pauseVisible = false
  counters.addWordCount(item.assess_text)
  // Where the child speaks of itself, no other role has a voice for the line.
  const isOwn = isChild(item.character ?? '')
  const role = await play.bringNear(isOwn ? undefined : item.character)
  const text = withChildName(item.assess_text, UserAccount.instance.nameInLessons)
  const view = new AssessView(text, childsSide(role), item.image && cardPath(item.image), item.text_zh)
  play.assessView = view
  await stage.clock.wait(slideInMs)
  const sayFirst = () => playLine(play, { ...item, image: undefined })
  if (item.text) await sayFirst()

  const explained = item.feedback?.[0] ?? (item.answer_analysis ? [item.answer_analysis] : [])
  const consequences = play.isTest ? [] : explained
  const hearsAgain = isOwn && !play.isTest
  const isHelped = consequences.length > 0 || hearsAgain
  let recorded = false
  let triesLeft = item.retry === false ? 1 : 3
  for (let attempts = 0; ; attempts++) {
    const { reading, skipped } = await readAloud(play, view, item, attempts)
    if (!recorded && !skipped) recordReading(play, item, text, reading)
    recorded = true
    triesLeft--
    const mayRepeat = lesson.kind === 'dialogue' || triesLeft > 0
    if (reading.passed || skipped || !isHelped || !mayRepeat) break
    view.begin()
    await (hearsAgain ? sayFirst() : play.runNested(consequences))
  }
  play.assessView = undefined
  await play.stepBack()
  ui.tips = ''
}

/**
 * Lets the child read the text until a reading counts. A good reading may be repeated, and still counts where the next
 * one is worse.
 */
async function readAloud(play: Play, view: AssessView, item: AssessItem, attempts: number) {
  const { stage, ui, lesson } = play
  let good: Reading | undefined
  for (;;) {
    view.begin()
    ui.tips = item.tips ?? ''
    play.makeRoomFor(ui.tips)
    ui.bottomTips = '请靠近麦克风，试着大声一点说'
    play.listen()
    const reading = await hearCard(play, view, item)
    ui.tips = ''
    ui.bottomTips = ''
    // Without a microphone nobody can read: the play goes on, and the reading isn't counted.
    if (reading.reason && reading.reason !== 'silent') return { reading: good ?? reading, skipped: !good }
    // The stars need the room above the line.
    stage.bubbles.removeAllItems()
    view.grade(reading)
    stage.audio.playSfx(reading.passed ? 'music/right.mp3' : 'music/deng.mp3')
    stage.audio.playSfx('games/sfx/good.mp3')
    play.respond(reading.passed)
    if (reading.passed) {
      good = reading
      if (lesson.kind === 'dialogue') uploadVoiceRecording(play, view.text, reading)
      if ((await stage.clock.during(ui.choose({ exit: '再来一次', next: '继续' }))) === 'next')
        return { reading, skipped: false }
    } else if (!good && lesson.kind === 'dialogue' && attempts >= triesBeforeSkip) {
      const chosen = await stage.clock.during(ui.choose({ exit: '跳过', next: '再来一次' }))
      return { reading, skipped: chosen === 'exit' }
    } else {
      await stage.clock.wait(2000)
      return { reading: good ?? reading, skipped: false }
    }
  }
}

/** Hears a reading of a card. A child that taps the card hears the word again, and then has all the time for it. */
async function hearCard(play: Play, view: AssessView, item: AssessItem): Promise<Reading> {
  let hearsAgain = false
  if (view.picture && item.text) {
    view.sayAgain = () => {
      // The child may be saying the word already.
      hearsAgain = play.listening !== undefined
      stopSpeechEvaluation()
    }
  }
  const beforeAgain = async () => {
    if (!hearsAgain) return
    hearsAgain = false
    view.hear(0)
    await playLine(play, { ...item, image: undefined, action: undefined })
  }
  const reading = await hearLine(play, view.text, view.hear, { side: view.side, beforeAgain })
  view.sayAgain = undefined
  return reading
}

function uploadVoiceRecording({ lesson: { courseId } }: Play, text: string, { voicePath, score }: Reading): void {
  const key = `${AppState.instance.userId}_${courseId}_${text.replaceAll(/[.,!?]/g, '').replaceAll(' ', '_')}`
  void uploadAssessmentRecording({ voicePath, key, lessonId: courseId, score: Math.trunc(score), text })
}

function recordReading(play: Play, item: AssessItem, text: string, { passed }: Reading): void {
  if (play.lesson.kind === 'dialogue') {
    play.recordAnswer(['Speaking'], passed, item.test_point || play.testPointIn([text]))
  } else if (play.currentQuestionTypeId === 11) {
    play.recordAnswer(['Comprehensive'], passed, item.test_point)
  } else {
    const skill = memberNamed(SkillType, item.skill_type)
    if (skill) play.recordAnswer([skill], passed, item.test_point)
  }
}
