/*
 * Plays a star's arrival, waits until the child may go on, then plays its departure and reports
 * END. Leaving can start from a tap or from the lesson's own end, and both take the same path
 * through one flag. The animation's name tells which of the two movements has finished.
 */
import './star.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { starImageName } from '@/core/texts'
import { TapScaleButton } from '@/layout'
import { VectorAnimationView } from '@/media/animation'
import { PulseScale } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import { ClassicImagePaths } from '../ClassicImagePaths'
import { sound } from './useQuestion'
import { type StageProps, useStage } from './useStage'

/** The end of a part: its star stands on the table, and the orange button leads on. */
export const StarStage = observer((props: StageProps) => {
  const { lesson } = props.host
  const [landed, setLanded] = useState(false)
  // Set by the lesson's play, which may come before or after the star has landed; the button needs
  // both.
  const [begun, setBegun] = useState(false)
  const [leaves, setLeaves] = useState(false)
  const report = useStage(props, { play: () => setBegun(true), end: () => setLeaves(true) })
  useEffect(() => sound('effect_lvup_01'), [])
  // Turns false again as soon as leaving begins, so a second tap has no effect.
  const ready = landed && begun && lesson.nextAllowed && !leaves
  // The orange button is merely transparent until it is ready and still takes taps, so the check
  // has to be here.
  const goOn = () => {
    if (ready) setLeaves(true)
  }
  return (
    <div className="star-stage" data-leaves={leaves}>
      <strong>学完啦！</strong>
      {/* The star can be tapped as well, since a child reaches for it first. */}
      <TapScaleButton label="星星" quiet={!ready} className="star" onTap={goOn}>
        <VectorAnimationView
          file="assets/kiv/flr/get_star.flr"
          animation={`${starImageName(lesson.star)}_${leaves ? 'out' : 'in'}`}
          onFinished={name => (name.endsWith('_out') ? report('END') : setLanded(true))}
        />
      </TapScaleButton>
      <TapScaleButton label="继续" className="next" style={{ opacity: ready ? 1 : 0 }} onTap={goOn}>
        <PulseScale>
          <PathImage path={ClassicImagePaths.next} width={200} />
        </PulseScale>
      </TapScaleButton>
      <PathImage className="moq" path={ClassicImagePaths.moqCheers} />
    </div>
  )
})
