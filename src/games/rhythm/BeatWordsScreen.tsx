import './rhythm.css'
import { observer } from 'mobx-react-lite'
import type { PointerEvent } from 'react'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { StageView } from '@/media/animation/stage'
import { everyFrame } from '@/platform/frames'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { MicrophoneTurn } from '@/ui/microphone/MicrophoneTurn'
import { ConfirmDialog } from '@/ui/popups/ConfirmDialog'
import { LearningResultView } from '@/ui/results/LearningResultView'
import type { BeatWordsGame, Choice, Touch } from './BeatWordsGame'
import { BeatWordsPage } from './BeatWordsPage'
import { beatMs, lateness } from './beat'
import type { GuidedRhythmPractice } from './GuidedRhythmPractice'

interface Shown {
  game: BeatWordsGame
}

const BeatWordsScreen = ({ state: game }: { state: BeatWordsGame }) => (
  <main className="rhythm-game" data-mode={game.mode}>
    <div className="layer">
      <StageView stage={game.scene} />
    </div>
    <div className="layer over-stage">
      <Surroundings game={game} />
    </div>
    <div className="layer over-stage">
      <DesignCanvas className="rhythm-answers">
        <Answers game={game} />
        {game.practice && <PracticeTip practice={game.practice} />}
        {game.analysing && <p className="analysis-tip">错题解析</p>}
      </DesignCanvas>
    </div>
    {game.count > 0 && (
      <div className="layer" key={game.count}>
        <LayoutScreen layout="countdown" fit="fitHeight" texts={{ count: game.count }} />
      </div>
    )}
    <Questions game={game} />
  </main>
)

const lanterns = [1, 2, 3, 4, 5] as const

const Surroundings = observer(({ game }: Shown) => {
  const { score, mode, phase, practice } = game
  const rhythm = mode === 'rhythm'
  return (
    <LayoutScreen
      layout="beatWordsUi"
      fit="fitHeight"
      texts={{ points: score.points, combo: `×${score.combo}` }}
      shown={{
        mode: !practice,
        guide: rhythm && !practice,
        lanterns: rhythm,
        points_board: phase === 'challenge' && !practice,
        combo_row: rhythm && score.combo > 1,
        ...byName(lanterns, place => [`lantern_${place}`, place <= score.level]),
      }}
      taps={{ pause: game.askToLeave, mode: game.openModes, guide: game.startGuide }}
    />
  )
})

const touchOf = (event: PointerEvent, place: number): Touch => {
  const { left, top, width } = event.currentTarget.getBoundingClientRect()
  return { place, time: event.timeStamp, at: { x: left + width / 2, y: top } }
}

/** What can be hit swells towards each beat, as long as the child still learns to feel it. */
function showBeat(game: BeatWordsGame, element: HTMLElement | null): (() => void) | undefined {
  if (!element) return undefined
  return everyFrame(() => {
    const near = 1 - Math.min(1, Math.abs(lateness(game.toNextBeat(performance.now()))) / (beatMs / 2))
    element.style.setProperty('--beat', near.toFixed(2))
  })
}

const Answers = observer(({ game }: Shown) => {
  const { choices, speaking, phase, practice } = game
  const judging = phase === 'check' && !practice
  const hinted = practice ? practice.step < 3 : game.mode === 'rhythm' && game.score.level === 1
  return (
    <>
      {choices.length > 0 && (
        <div
          ref={hinted ? element => showBeat(game, element) : undefined}
          className={judging ? 'judgements' : 'drums'}
          data-count={choices.length}
          key={`${phase} ${practice?.step}`}
        >
          {choices.map(choice => (
            <Answer key={choice.place} {...{ game, choice, judging }} />
          ))}
        </div>
      )}
      {speaking && (
        <button
          type="button"
          className="bare microphone"
          aria-label="说"
          onPointerDown={event => game.touch(touchOf(event, 0))}
        >
          <MicrophoneTurn loudness={speaking.loudness} spoken={speaking.listening} seconds={10} />
        </button>
      )}
    </>
  )
})

/** It answers in the frame of the touch, and the touch's own time is what counts. */
const Answer = observer(({ game, choice, judging }: Shown & { choice: Choice; judging: boolean }) => {
  const { place, text, mark } = choice
  const alone = game.choices.length === 1
  return (
    <button
      type="button"
      className="bare answer-drum"
      data-mark={mark}
      aria-label={text || '小鼓'}
      onPointerDown={event => game.touch(touchOf(event, place))}
      onClick={event => event.detail === 0 && game.touch({ place, time: event.timeStamp, at: { x: 0, y: 0 } })}
    >
      {judging ? (
        <img src={`/assets/x/games/beat_words/item-${place + 1}.png`} alt="" draggable={false} />
      ) : (
        <img src={`/assets/x/games/beat_words/img-${alone ? 2 : 1}.png`} alt="" draggable={false} />
      )}
      {text && <span style={{ fontSize: text.length > 12 ? 44 : 60 }}>{text}</span>}
    </button>
  )
})

const PracticeTip = observer(({ practice }: { practice: GuidedRhythmPractice }) =>
  practice.step ? (
    <>
      <p className="practice-tip">{practice.tip}</p>
      {practice.step < 4 && (
        <p className="practice-count">
          {[1, 2, 3].map(count => (
            <i key={count} data-done={count <= practice.count} />
          ))}
        </p>
      )}
    </>
  ) : null,
)

/** What the game asks, one thing at a time. */
const Questions = observer(({ game }: Shown) => {
  const { practice, result } = game
  if (game.asksToLeave)
    return (
      <ConfirmDialog
        title="要继续吗？"
        message="你已经学到这里了"
        picture="game"
        cancelText={practice ? '退出' : '退出游戏'}
        confirmText={practice ? '继续' : '继续游戏'}
        onCancel={game.quit}
        onConfirm={game.stay}
      />
    )
  if (game.choosingMode)
    return (
      <LayoutScreen
        layout="gameStage"
        fit="fitHeight"
        shown={{ normal_btn: game.mode === 'normal', rhythm_btn: game.mode === 'rhythm' }}
        taps={{
          frame_1171278751: () => game.chooseMode('normal'),
          frame_1171278754: () => game.chooseMode('rhythm'),
        }}
      />
    )
  if (practice?.asks === 'begin')
    return (
      <ConfirmDialog
        title="节奏练习开始"
        message="跟着Moq开始节奏练习，一起感受dazi全新的游戏体验吧！"
        cancelText="暂时不了"
        confirmText="开始练习"
        onCancel={() => practice.reply(false)}
        onConfirm={() => practice.reply(true)}
      />
    )
  if (practice?.asks === 'end')
    return (
      <ConfirmDialog
        title="节奏练习结束"
        message="非常好！节奏练习已完成，让我们正式开始dazi游戏吧！"
        confirmText="开始游戏"
        onCancel={() => practice.reply(true)}
        onConfirm={() => practice.reply(true)}
      />
    )
  if (!result) return null
  const { title, figures, left, right } = result
  return (
    <LearningResultView
      key={title}
      {...{ title, result: figures, left: left?.label, onLeft: left?.act, right: right.label, onRight: right.act }}
    />
  )
})

export default screen(BeatWordsPage, BeatWordsScreen)
