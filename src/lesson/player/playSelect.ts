import { memberNamed, SkillType } from '@/core/enumerations'
import type { ScriptItem, SelectItem } from '@/core/script/scriptItems'
import { debugLog } from '@/platform/log'
import { childsSide } from './AssessView'
import type { Play } from './Play'
import { slideInMs } from './playAssess'
import { playLine } from './playLine'
import { type SelectOption, SelectView } from './SelectView'

/** The upper edge of the cards. */
const cardsTop = 370

/** A question with cards. A wrong answer is explained and asked again, where the item says how. */
export async function playSelect(play: Play, item: SelectItem): Promise<void> {
  const { stage, ui } = play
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
    const option = await ask(play, view, item, attempts === 0)
    const right = option.index === 0
    await showAnswer(play, view, item, option)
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

/** Asks the question, and gives the child's answer. A tap on the bubble lets the child hear the question again. */
async function ask(play: Play, view: SelectView, item: SelectItem, isFirst: boolean): Promise<SelectOption> {
  const { stage, ui, counters } = play
  const answers = item.images ?? item.options ?? []
  counters.addWordCount(answers.join(' '))
  ui.tips = item.tips ?? ''
  // Asked again, nobody acts, since the child may answer before a movement has ended.
  const again = { ...item, action: undefined }
  const askAgain = () => {
    if (!view.optionTapOpen) return
    stage.audio.stopAll()
    stage.bubbles.removeAllItems()
    void playLine(play, again, { onTap: askAgain })
  }
  // A child that has heard the question before needn't wait for its end.
  if (isFirst) await playLine(play, item, { onTap: askAgain })
  else void playLine(play, again, { onTap: askAgain })
  const option = await stage.clock.during(view.ask())
  stage.bubbles.bubbles.at(-1)?.markFinished()
  stage.audio.stopAll()
  return option
}

/** Shows whether the answer was right. Where nothing is asked again, a test doesn't tell. */
async function showAnswer(play: Play, view: SelectView, item: SelectItem, option: SelectOption): Promise<void> {
  const { stage, ui } = play
  const right = option.index === 0
  const shownAsRight = right || item.retry === false
  view.mark(option, shownAsRight ? 'right' : 'wrong')
  stage.audio.playSfx(shownAsRight ? 'music/right.mp3' : 'music/deng.mp3')
  if (item.retry !== false) play.respond(right)
  if (!shownAsRight) ui.tips = ''
  await stage.clock.wait(1000)
}

function consequencesOf({ isTest }: Play, { feedback, answer_analysis }: SelectItem, index: number): ScriptItem[] {
  if (isTest) return []
  if (feedback) return feedback[index] ?? []
  return index > 0 && answer_analysis ? [answer_analysis] : []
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
    const skill = memberNamed(SkillType, item.skill_type)
    if (skill) play.recordAnswer([skill], right, item.test_point)
  }
}
