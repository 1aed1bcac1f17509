import { observer } from 'mobx-react-lite'
import { LayoutScreen, usePartSize } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { boardFiguresOf } from '../levelTestState'
import type { LevelTestMap } from './LevelTestMap'

/** How far above the middle of the stone the board's tip ends. */
const overStone = 52
const tip = { width: 124, height: 66 }
const edge = 24

/** The board that tells what a stone's level stands for. It keeps within the screen, and its tip points at the stone. */
export const LevelInfoBoard = observer(({ state }: { state: LevelTestMap }) => {
  const size = usePartSize('levelTestDetails')
  const { board, curriculum } = state
  if (!board || !size) return null
  const { stone, x, view } = board
  const level = curriculum[stone.row - 1]
  const { totalVocabulary, totalSentences } = boardFiguresOf(level)
  const isTested = state.resultOf(stone) !== undefined
  const left = Math.min(Math.max(x - 110, edge), view - size.width - edge)
  const top = stone.y - overStone - tip.height - size.height
  return (
    <div className="level-board" style={{ ...size, left, top, transformOrigin: `${x - left}px 100%` }}>
      <div className="level-board-tip" style={{ left: x - left - tip.width / 2 }}>
        <PathImage path="assets/x/images/figmas/img_board_tip.png" width={tip.width} />
      </div>
      <LayoutScreen
        layout="levelTestDetails"
        fit="none"
        texts={{
          test_level: `Level ${stone.quizLevel}`,
          words: totalVocabulary,
          sentence: totalSentences,
          duibiao: level?.cambridge_alignment ?? '-',
          cefr: level?.cefr_level ?? '-',
          class: level?.china_school_grade_reference || '-',
          left_text: '再次挑战',
          right_text: isTested ? '查看结果' : '开始挑战',
        }}
        shown={{ left_btn: isTested }}
        nodes={{ comp_star: () => <Difficulty stars={level?.difficulty ?? 2} /> }}
        taps={{ left_btn: () => state.startLevelTestAtLevel(stone), right_btn: () => state.viewResultOrStart(stone) }}
      />
    </div>
  )
})

const Difficulty = ({ stars }: { stars: number }) => (
  <div className="level-difficulty">
    {[1, 2, 3, 4, 5].map(star => (
      <PathImage key={star} path={`assets/x/images/figmas/img_ndxxx_${star <= stars ? 1 : 2}.png`} width={60} />
    ))}
  </div>
)
