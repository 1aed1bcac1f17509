import type { ComponentProps, CSSProperties, ReactNode } from 'react'
import { VectorAnimationView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'

/** In the coordinates of the box that holds the view. */
export interface Rectangle {
  left: number
  top: number
  right: number
  bottom: number
}

const placed = ({ left, top, right, bottom }: Rectangle): CSSProperties => ({
  position: 'absolute',
  left,
  top,
  width: right - left,
  height: bottom - top,
})

interface PositionedTapZoneProps {
  place: Rectangle
  /** What a screen reader says. */
  label: string
  onTap?: () => void
}

/** Takes taps where something drawn can't. */
export function PositionedTapZone({ place, label, onTap }: PositionedTapZoneProps) {
  return <button type="button" className="bare" aria-label={label} style={placed(place)} onClick={onTap} />
}

interface PositionedVectorAnimationProps extends Omit<ComponentProps<typeof VectorAnimationView>, 'style'> {
  place: Rectangle
  onTap?: () => void
}

export function PositionedVectorAnimation({ place, onTap, ...clip }: PositionedVectorAnimationProps) {
  return (
    <div style={placed(place)} onClick={onTap}>
      <VectorAnimationView {...clip} />
    </div>
  )
}

interface ListButtonProps {
  index: number
  onTap: (index: number) => void
  label?: string
  style?: CSSProperties
  children?: ReactNode
}

/** One of a list: it clicks, and says which one it is. */
export function ListButton({ index, onTap, label, style, children }: ListButtonProps) {
  const tap = () => {
    void SoundEffectPlayer.instance.playEffect('music/button.mp3')
    onTap(index)
  }
  return (
    <button type="button" className="bare" aria-label={label} style={style} onClick={tap}>
      {children}
    </button>
  )
}

interface LevelTapZoneProps {
  level: number
  width: number
  height: number
  onTap: (level: number) => void
}

/** Stands for one level where the levels are drawn as one picture. */
export function LevelTapZone({ level, width, height, onTap }: LevelTapZoneProps) {
  return <ListButton index={level} label={`Level ${level}`} style={{ width, height }} onTap={onTap} />
}
