import './mole.css'
import { observer } from 'mobx-react-lite'
import { type PointerEvent, useRef } from 'react'
import { cardPath } from '@/core/resources/courseAssets'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen, preloadForLater, preloadLayouts } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { StageView } from '@/media/animation/stage'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { PathImage } from '@/ui/pictures/PathImage'
import { ConfirmDialog } from '@/ui/popups/ConfirmDialog'
import { LearningResultView } from '@/ui/results/LearningResultView'
import { useBounce } from '../useBounce'
import { MiniGamePage } from './MiniGamePage'
import type { WhackGame } from './WhackGame'
import type { Prompt } from './WhackHud'
import { WordFlowPainter } from './WordFlowPainter'

// Loaded ahead, so that a child without a network can still pause, leave, and see what it has won.
preloadLayouts('moleUi', 'countdown')
void preloadForLater('gamePause', 'learningResult')

interface StateProps {
  state: MiniGamePage
}

const games = ['word_diving', 'whack_words', 'whack_letter', 'whack_sentence'] as const
const titles = {
  word_diving: '单词潜水',
  whack_words: '单词地鼠',
  whack_letter: '字母地鼠',
  whack_sentence: '句子地鼠',
}

const MiniGameScreen = ({ state }: StateProps) => {
  const { phase, gameName, count, round } = state
  const touch = (event: PointerEvent) => {
    const { left, top } = event.currentTarget.getBoundingClientRect()
    if (phase === 'play') round?.onTap(state.scene.placeOf(event.clientX - left, event.clientY - top))
  }
  return (
    <main className="mole-game">
      <div className="layer meadow" onPointerDown={touch}>
        <StageView stage={state.scene} />
      </div>
      {round && <RoundBoards state={state} round={round} />}
      {count > 0 && (
        <div className="layer over-stage" key={count}>
          <LayoutScreen layout="countdown" fit="fitHeight" texts={{ count }} />
        </div>
      )}
      {phase === 'entry' && (
        <div className="layer">
          <LayoutScreen
            layout="gameEntry"
            fit="fitHeight"
            texts={{ title: gameName ? titles[gameName] : '' }}
            shown={{ games: gameName !== undefined, ...byName(games, name => [name, name === gameName]) }}
            nodes={{ diver: () => <CardDiver /> }}
          />
        </div>
      )}
      <Questions state={state} />
    </main>
  )
}

/** The mole that dives for the words while the game is loading. */
const CardDiver = () => <SkeletonCharacterView skeleton="assets/x/spine/card/card" skin="l1" animation="diving1_1" />

const twoDigits = (count: number) => `${count}`.padStart(2, '0')

/** The number of letters above which a word has a wider board. */
const longestWord = 14
const lengthOf = ({ english }: Prompt) => english.reduce((sum, { text }) => sum + text.length, 0)

const RoundBoards = observer(({ state, round }: StateProps & { round: WhackGame }) => {
  const { seconds, points, combo, prompt, props } = round.boards
  const { enable_score, enable_combo, mid_game_settlement } = round.flags
  const isSentence = prompt !== undefined && lengthOf(prompt) > longestWord
  const promptView = prompt && <PromptView prompt={prompt} say={round.playFlashcardSound} />
  const element = useRef<HTMLDivElement>(null)
  useBounce(element, 'points', points)
  useBounce(element, 'combo', combo)
  return (
    <>
      <div className="layer over-stage" ref={element}>
        <LayoutScreen
          layout="moleUi"
          fit="fitHeight"
          texts={{
            time: `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`,
            points,
            combo: `×${combo}`,
          }}
          shown={{
            clock: mid_game_settlement,
            points_board: enable_score,
            combo_row: enable_combo && combo > 0,
            word_board: !isSentence,
            sentence_board: isSentence,
          }}
          nodes={{ word: () => promptView, sentence: () => promptView }}
          taps={{ pause: state.askToLeave }}
        />
      </div>
      <div className="layer over-stage">
        <DesignCanvas>
          <div className="mole-props">
            {props.map(({ prop, count }) => (
              <button
                key={prop.type}
                type="button"
                className="bare press"
                aria-label={prop.name}
                onClick={() => round.spend(prop.type)}
              >
                <img src={`/assets/x/games/whack_a_mole/${prop.icon}.png`} alt="" draggable={false} />
                <b>{count}</b>
              </button>
            ))}
          </div>
        </DesignCanvas>
      </div>
    </>
  )
})

const PromptView = ({ prompt, say }: { prompt: Prompt; say(): void }) => {
  const { picture, voice, english, chinese } = prompt
  const letters = lengthOf(prompt)
  return (
    <div className="mole-prompt" data-long={letters > longestWord}>
      {voice && (
        <button type="button" className="bare press" aria-label="再听一遍" onClick={say}>
          <img src="/assets/x/images/img-replay.png" alt="" draggable={false} />
        </button>
      )}
      {picture && <PathImage path={cardPath(picture)} />}
      {(letters > 0 || chinese) && (
        <p>
          {letters > 0 && (
            <strong style={{ '--letters': letters }}>
              <WordFlowPainter words={english} />
            </strong>
          )}
          {chinese && <span>{chinese}</span>}
        </p>
      )}
    </div>
  )
}

const Questions = observer(({ state }: StateProps) => {
  const { result } = state
  if (state.asksToLeave)
    return (
      <ConfirmDialog
        title="要继续吗？"
        message="你已经学到这里了"
        picture="game"
        cancelText="退出游戏"
        confirmText="继续游戏"
        onCancel={state.quit}
        onConfirm={state.stay}
      />
    )
  if (!result) return null
  const title = result.isLast ? '游戏结束' : '本轮结束，继续加油!'
  const { settlement, goOn } = result
  return <LearningResultView title={title} result={settlement.result} isComing={settlement.isComing} onRight={goOn} />
})

export default screen(MiniGamePage, MiniGameScreen)
