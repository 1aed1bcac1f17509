import './cardEffects.css'
import { VectorAnimationView } from '@/media/animation'

/** A hand that shows where to tap. It comes late, for a child that hesitates: first the pictures have to be seen. */
export const TapHint = ({ unit }: Pick<EffectProps, 'unit'>) => (
  <Effect name="dianjitishi" animation="dianjitishi" size={500} unit={unit} className="late" />
)
export const ScratchHint = () => <Effect name="scratch_hint" animation="Untitled" size={600} />
export const StarBurst = () => <Effect name="star_crush" animation="Untitled" size={1000} once />

interface EffectProps {
  name: string
  animation: string
  /** The effect's width in design pixels. */
  size: number
  /** The size of a design pixel: a card is scaled as a whole, a page isn't. */
  unit?: '1px' | 'var(--px)' | undefined
  once?: boolean
  className?: string
}

/** An effect in the middle of a card; it reaches beyond the card and takes no taps. */
function Effect({ name, animation, size, unit = '1px', once = false, className }: EffectProps) {
  const across = `calc(${size} * ${unit})`
  const style = { position: 'absolute', inset: `calc(50% - ${across} / 2)`, width: across, height: across } as const
  return (
    <VectorAnimationView
      file={`assets/kiv/flr/${name}.flr`}
      animation={animation}
      loop={!once}
      className={className}
      style={{ ...style, pointerEvents: 'none' }}
    />
  )
}
