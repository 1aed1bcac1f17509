import { VectorAnimationView } from '@/media/animation'

/** Fireworks over a page that somebody sees for the first time. */
export const WelcomeFireworks = () => (
  <div style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }}>
    <VectorAnimationView file="assets/kiv/flr/huanyingye.flr" animation="Untitled" />
  </div>
)
