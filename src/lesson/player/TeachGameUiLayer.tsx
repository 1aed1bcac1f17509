import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { withChildName } from '@/core/script/childName'
import { percentOf } from '@/core/texts'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { Drum, type PickedWords } from '@/words'
import type { LessonPlayerPage } from './LessonPlayerPage'

/** The lesson's controls over its stage. */
export const TeachGameUiLayer = observer(({ state }: { state: LessonPlayerPage }) => {
  const { ui, overlays } = state.play
  const { words } = state
  const picks = words.lines.length > 0
  const { progressKind, done, total } = ui
  // The teacher's list has buttons of its own.
  const buttons = overlays.board ? undefined : ui.buttons
  const nodes = useMemo(
    () => ({ circular_progress: () => <ProgressRing state={state} />, comp_gu: () => <PauseDrum words={words} /> }),
    [state, words],
  )
  const pickingTip = words.picked.length ? '点击右上角小鼓进入学习' : '选择你想要学习的单词'
  const lessonTip = buttons ? '' : ui.bottomTips
  const tip = picks ? pickingTip : lessonTip
  const tips = withChildName(ui.tips, UserAccount.instance.nameInLessons)
  return (
    <LayoutScreen
      layout="teachPlayUi"
      fit="fitHeight"
      nodes={nodes}
      progress={{ line_progress_bar: ui.progressFraction }}
      shown={{
        pause_btn: ui.pauseVisible,
        btn_bfan: state.paused,
        line_progress: progressKind === 'line',
        text_progress_box: progressKind === 'text',
        wrong_text_box: ui.wrongText !== '',
        title_box: ui.title !== '',
        tips_text_box: ui.tips !== '' && progressKind !== 'line',
        test_tips: ui.tips !== '' && progressKind === 'line',
        bottom_tips: tip !== '',
        exit_btn: buttons?.exit !== undefined,
        continue_btn: buttons?.next !== undefined,
      }}
      texts={{
        line_progress_text: `${done}/${total}`,
        text_progress: `${done}/${total}`,
        wrong_text: ui.wrongText,
        title_text: ui.title,
        tips_text: tips,
        test_tips_text: tips,
        bottom_tips_text: tip,
        left_text: buttons?.exit,
        right_text: buttons?.next,
      }}
      taps={{
        btn_back: state.askToLeave,
        pause_btn: state.togglePause,
        exit_btn: () => buttons?.answer('exit'),
        continue_btn: () => buttons?.answer('next'),
      }}
    />
  )
})

const PauseDrum = observer(({ words }: { words: PickedWords }) => words.lines.length > 0 && <Drum words={words} />)

/** The ring with the progress, which leaves its place to the drum while words are picked. */
const ProgressRing = observer(({ state: { play, words } }: { state: LessonPlayerPage }) => {
  const { ui } = play
  return ui.progressKind === 'circular' && !words.lines.length ? (
    <svg className="progress-ring" viewBox="-62 -62 124 124" aria-label={percentOf(ui.progressFraction)}>
      <circle className="face" r="60" />
      <circle r="50" />
      <circle className="done" r="50" pathLength="1" strokeDasharray={`${ui.progressFraction} 1`} />
      <text>{percentOf(ui.progressFraction)}</text>
    </svg>
  ) : null
})
