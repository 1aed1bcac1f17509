import type { ScriptItem, SelectItem } from '@/core/script/scriptItems'
import { debugLog } from '@/platform/log'
import { childsSide } from './AssessView'
import type { Play } from './Play'
import { skillNamed, slideInMs } from './playAssess'
import { playLine } from './playLine'
import { SelectView } from './SelectView'

/** The upper edge of the cards. */
const cardsTop = 370

/** A question with cards. A wrong answer is explained and asked again, where the item says how. */
export async function playSelect(play: Play, item: SelectItem): Promise<void> {
  const { stage, ui, counters } = play
  const answers = item.images ?? item.options ?? []
  /**
   * The item for when the question is asked again: without an action, since the child may answer before a movement has
   * ended.
   */
  const again = { ...item, action: undefined }
  ui.pauseVisible = false
  const role = await play.bringNear(item.character)
  const view = new SelectView(item, childsSide(role))
  const show = (shown?: SelectView) => {
    play.selectView = shown
    stage.coveredFrom = shown && cardsTop
  }
  debugLog('showSelect ::: set state')
  show(view)
  await stage.clock.wait(slideInMs)

  for (let attempts = 0; ; attempts++) {
    counters.addWordCount(answers.join(' '))
    ui.tips = item.tips ?? ''
    const askAgain = () => {
      if (!view.optionTapOpen) return
      stage.audio.stopAll()
      stage.bubbles.removeAllItems()
      void playLine(play, again, { onTap: askAgain })
    }
    const asked = playLine(play, attempts ? again : item, { onTap: askAgain })
    // A child that has heard the question before needn't wait for its end.
    if (!attempts) await asked
    const option = await stage.clock.during(view.ask())
    stage.bubbles.bubbles.at(-1)?.markFinished()
    stage.audio.stopAll()
    const right = option.index === 0
    // Where nothing is asked again, a test doesn't tell what was right.
    const shownAsRight = right || item.retry === false
    view.mark(option, shownAsRight ? 'right' : 'wrong')
    stage.audio.playSfx(shownAsRight ? 'music/right.mp3' : 'music/deng.mp3')
    if (item.retry !== false) play.respond(right)
    if (!shownAsRight) ui.tips = ''
    await stage.clock.wait(1000)
    if (!attempts) recordChoice(play, item, right)

    const consequences = consequencesOf(play, item, option.index)
    if (!consequences.length) break
    const speaks = consequences[0]?.type === 'assess'
    if (speaks) show()
    stage.bubbles.removeAllItems()
    await play.runNested(consequences)
    if (right || speaks || item.retry === false) break
    debugLog('选错重试 :::')
    await play.bringNear(item.character)
  }
  show()
  ui.tips = ''
  await play.stepBack()
}

function consequencesOf({ isTest }: Play, { feedback, answer_analysis }: SelectItem, index: number): ScriptItem[] {
  if (isTest) return []
  return feedback?.[index] ?? (index > 0 && !feedback && answer_analysis ? [answer_analysis] : [])
}

function recordChoice(play: Play, item: SelectItem, right: boolean): void {
  const { lesson, currentQuestionTypeId, running } = play
  if (lesson.kind === 'dialogue') {
    const testPoint = item.test_point || play.testPointIn([item.text, ...(item.options ?? item.images ?? [])])
    if (testPoint) play.recordAnswer([item.options ? 'Reading' : 'Listening'], right, testPoint)
  } else if (currentQuestionTypeId === 10) {
    play.recordAnswer(['Comprehensive'], right, item.test_point)
  } else if (currentQuestionTypeId === 11) {
    if (right) return
    play.recordAnswer(['Comprehensive'], false, item.test_point)
    // One wrong answer ends the questions about this text.
    if (running) running.position = running.items.length
  } else {
    const skill = skillNamed(item.skill_type)
    if (skill) play.recordAnswer([skill], right, item.test_point)
  }
}
