import './map.css'
import { observer } from 'mobx-react-lite'
import { useMemo, useRef, useState } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { byName, LayoutScreen, preloadLayouts, usePartSize } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { PathImage } from '@/ui/pictures/PathImage'
import { DragStrip } from '@/ui/scroll/DragStrip'
import { passMark } from '../levelTestRules'
import { LevelInfoBoard } from './LevelInfoBoard'
import { LevelTestMap } from './LevelTestMap'

preloadLayouts('levelTestLayout', 'levelTestPoint', 'levelTestDetails')

interface StateProps {
  state: LevelTestMap
}

const LevelTestMapScreen = ({ state }: StateProps) => {
  const nodes = useMemo(() => ({ frame_1171279236: () => <Way state={state} /> }), [state])
  return (
    <LayoutScreen
      layout="levelTestLayout"
      fit="fitHeight"
      nodes={nodes}
      shown={{ ls_btn: !serverConfig.reviewMode }}
      taps={{ btn_back: () => popCurrentPage(), ls_btn: state.askTeacher, frame_1171278394: state.openPlan }}
    />
  )
}

/** The land behind the way, in pictures that lie side by side. */
const land = { pieces: [1, 2, 3, 4], width: 2208 }

/** The way follows the finger, and the land behind it more slowly. */
const Way = observer(({ state }: StateProps) => {
  const size = usePartSize('levelTestPoint')
  const back = useRef<HTMLDivElement>(null)
  const [inSight, setInSight] = useState(0)
  const moved = (position: number, _past: number, view: number) => {
    if (!size) return
    const share = Math.min(1, Math.max(0, position / (size.width - view)))
    const behind = share * (land.pieces.length * land.width - view)
    if (back.current) back.current.style.transform = `translate3d(${-behind}px, 0, 0)`
    setInSight(Math.floor(behind / land.width))
    if (state.board) state.hideBoard()
  }
  return (
    <div className="level-way">
      <div ref={back} className="level-land">
        {land.pieces
          .filter(piece => piece > inSight - 1 && piece <= inSight + 3)
          .map(piece => (
            <img
              key={piece}
              src={`/assets/x/images/level_test/${piece}.webp`}
              alt=""
              draggable={false}
              style={{ left: (piece - 1) * land.width }}
            />
          ))}
      </div>
      <DragStrip onReady={state.holdStrip} onMove={moved}>
        <div style={{ position: 'relative', ...size }}>
          <Stones state={state} />
          <LevelTestMapMascot state={state} />
        </div>
      </DragStrip>
      <LevelInfoBoard state={state} />
    </div>
  )
})

const Stones = observer(({ state }: StateProps) => {
  const { stones, onPointTap } = state
  const nodes = useMemo(
    () => byName(stones, ({ name, row }) => [`star_box${name}`, () => <Star state={state} row={row} />]),
    [state, stones],
  )
  const taps = useMemo(
    () => byName(stones, stone => [`point${stone.name}`, () => onPointTap(stone)]),
    [stones, onPointTap],
  )
  return <LayoutScreen layout="levelTestPoint" fit="none" nodes={nodes} taps={taps} />
})

/** A stone's star: yellow where nearly all was right. */
const Star = observer(({ state, row }: StateProps & { row: number }) => {
  const result = state.results.get(row)
  if (!result) return null
  const skin = result.rightPercent >= passMark ? 'star_yellow' : 'star_grey'
  return (
    <SkeletonCharacterView
      key={skin}
      skeleton="assets/x/spine/newstar/newstar"
      skin={skin}
      animation={['in', 'stand']}
    />
  )
})

/** Moq stands before the stone, so that the board about it doesn't hide him. */
const LevelTestMapMascot = observer(({ state: { stones, here, moq } }: StateProps) => {
  const { x = 0, y = 0 } = stones[here - 1] ?? {}
  return (
    <div className="level-here" style={{ transform: `translate(${x}px, ${y}px)` }}>
      <PathImage path="assets/x/images/figmas/img_level_here.png" />
      <div className="level-moq">
        <SkeletonCharacterView player={moq} boundsOf="normal/stand" />
      </div>
    </div>
  )
})

export default screen(LevelTestMap, LevelTestMapScreen)
