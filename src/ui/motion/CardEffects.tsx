import './cardEffects.css'
import { VectorAnimationView } from '@/media/animation'

/** Comes when the child hesitates: first the pictures have to be seen. */
export const TapHint = () => <Effect name="dianjitishi" animation="dianjitishi" size={500} className="late" />
export const ScratchHint = () => <Effect name="scratch_hint" animation="Untitled" size={600} />
export const StarBurst = () => <Effect name="star_crush" animation="Untitled" size={1000} once />

interface EffectProps {
  name: string
  animation: string
  /** Design pixels across. */
  size: number
  once?: boolean
  className?: string
}

/** In the middle of a card; it reaches beyond it and takes no taps. */
function Effect({ name, animation, size, once = false, className }: EffectProps) {
  const style = { position: 'absolute', inset: `calc(50% - ${size / 2}px)`, width: size, height: size } as const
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
