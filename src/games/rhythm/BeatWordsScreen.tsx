/*
 * Draws the rhythm game from the state of one game object, and hands taps back to its methods. The
 * stage, the burst, the HUD, the answers, the countdown and the open question follow one another
 * in the markup. The views keep next to no state of their own: a tap changes the game or its
 * practice, and the observers that read the changed values draw again. `screen` joins the view to
 * the page that a route opens.
 */
import './rhythm.css'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen, preloadForLater, preloadLayouts } from '@/layout'
import { AnimatedImageView, SkeletonCharacterView } from '@/media/animation'
import { StageView } from '@/media/animation/stage'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { ConfirmDialog } from '@/ui/popups/ConfirmDialog'
import { LearningResultView } from '@/ui/results/LearningResultView'
import { useBounce } from '../useBounce'
import { Answers } from './Answers'
import type { BeatWordsGame } from './BeatWordsGame'
import { BeatWordsPage } from './BeatWordsPage'
import type { GuidedRhythmPractice } from './GuidedRhythmPractice'

// Loaded ahead, so that a child without a network can still pause, leave, and see what it has won.
preloadLayouts('beatWordsUi', 'countdown')
void preloadForLater('gamePause', 'learningResult')

interface GameProps {
  game: BeatWordsGame
}

/**
 * The count is also the key of its layer: going from 3 to 2 mounts a new countdown instead of
 * changing the text of the old one, and at 0 the layer is gone.
 */
const BeatWordsScreen = ({ state: game }: { state: BeatWordsGame }) => (
  <main className="rhythm-game" data-mode={game.mode}>
    <div className="layer">
      <StageView stage={game.scene} />
    </div>
    <div className="layer over-stage">
      <AnimatedImageView player={game.burst} style={{ objectFit: 'cover' }} />
    </div>
    <BeatWordsHud game={game} />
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

/**
 * The HUD is one layout whose parts are shown or hidden by mode, phase and practice. A practice
 * hides the buttons for mode and guide, the lanterns, the points and the combo. The way is tested
 * against `undefined`, so that a progress of 0 still shows.
 */
const BeatWordsHud = observer(({ game }: GameProps) => {
  const { score, mode, phase, practice, wayDone } = game
  const rhythm = mode === 'rhythm'
  // During the countdown, the mode can't be changed.
  const changes = !practice && phase !== 'countDown'
  const element = useRef<HTMLDivElement>(null)
  // The name follows the level: a rise from 2 to 3 names `lantern_3`, which has just been lit,
  // while a fall from 3 to 2 names `lantern_2`, the last that still burns.
  useBounce(element, `lantern_${score.rhythmLevel}`, score.rhythmLevel)
  useBounce(element, 'points', score.points)
  useBounce(element, 'combo', score.combo)
  return (
    <div className="layer over-stage" ref={element}>
      <LayoutScreen
        layout="beatWordsUi"
        fit="fitHeight"
        texts={{ points: score.points, combo_label: '节奏连击', combo: `×${score.combo}` }}
        shown={{
          mode: changes,
          guide: rhythm && changes,
          lanterns: rhythm && !practice,
          difficulty: rhythm && !practice,
          way: changes && phase !== 'guide' && wayDone !== undefined,
          points_board: phase === 'challenge' && !practice,
          combo_row: rhythm && !practice,
          ...byName(lanterns, lantern => [`lantern_${lantern}`, lantern <= score.rhythmLevel]),
        }}
        progress={{ way_done: wayDone }}
        taps={{ pause: game.pauseGame, mode: game.openModes, guide: game.startGuide }}
      />
    </div>
  )
})

/**
 * Shows nothing at step 0, before the child has agreed to practise. Steps 1 to 3 have three marks,
 * as many as the `hits` that end such a step, so both must change together. The stick is there in
 * steps 1 and 2 only; step 4 has just its tip.
 */
const PracticeTip = observer(({ practice }: { practice: GuidedRhythmPractice }) =>
  practice.step ? (
    <>
      <p className="practice-tip">
        {practice.tip}
        {practice.step < 4 && (
          <span className="practice-count">
            {[1, 2, 3].map(count => (
              <i key={count} data-done={count <= practice.count} />
            ))}
          </span>
        )}
      </p>
      {practice.step < 3 && (
        <div className="practice-stick">
          <SkeletonCharacterView player={practice.stick} />
        </div>
      )}
    </>
  ) : null,
)

/** The questions that the game asks the child, such as whether it wants to leave; one at a time. */
const Questions = observer(({ game }: GameProps) => {
  const { practice, result } = game
  // Until the child picks a mode, the one being played is marked.
  const chosen = game.pickedMode ?? game.mode
  // The order of these checks decides which question comes first. Leaving precedes the others,
  // which stay in the state and show up again once `asksToLeave` is false.
  if (game.asksToLeave)
    return (
      <ConfirmDialog
        title="要继续吗？"
        message="你已经学到这里了"
        picture="game"
        cancelText={practice ? '退出' : '退出游戏'}
        confirmText={practice ? '继续' : '继续游戏'}
        onCancel={game.quit}
        onConfirm={game.resumeGame}
      />
    )
  if (game.choosingMode)
    return (
      <LayoutScreen
        layout="gameStage"
        fit="fitHeight"
        shown={{ normal_btn: chosen === 'normal', rhythm_btn: chosen === 'rhythm' }}
        taps={{
          frame_1171278751: () => game.pickMode('normal'),
          frame_1171278754: () => game.pickMode('rhythm'),
        }}
      />
    )
  // The reply settles the promise for which the practice waits in `ask`, and closes the dialog by
  // clearing `asks`. With `false` the practice ends before its first step.
  if (practice?.asks === 'begin')
    return (
      <ConfirmDialog
        title="节奏练习开始"
        picture="game"
        message="跟着Moq开始节奏练习，一起感受dazi全新的游戏体验吧！"
        cancelText="暂时不了"
        confirmText="开始练习"
        onCancel={() => practice.reply(false)}
        onConfirm={() => practice.reply(true)}
      />
    )
  // Both buttons reply the same, since the practice waits here only for an answer and doesn't look
  // at which one it is.
  if (practice?.asks === 'end')
    return (
      <ConfirmDialog
        title="节奏练习结束"
        picture="game"
        message="非常好！节奏练习已完成，让我们正式开始dazi游戏吧！"
        confirmText="开始游戏"
        onCancel={() => practice.reply(true)}
        onConfirm={() => practice.reply(true)}
      />
    )
  if (!result) return null
  // `left` may be missing, and its button then gets neither text nor action; `right` is there with
  // each result.
  const { title, settlement, left, right } = result
  const { result: figures, isComing } = settlement
  return (
    <LearningResultView
      key={title}
      title={title}
      result={figures}
      isComing={isComing}
      leftText={left?.label}
      onLeft={left?.act}
      rightText={right.label}
      onRight={right.act}
    />
  )
})

export default screen(BeatWordsPage, BeatWordsScreen)
