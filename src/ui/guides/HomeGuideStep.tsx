import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { Light } from './Light'
import { useSpeakingMoq } from './useSpeakingMoq'

interface HomeGuideStepProps {
  /** The name of the part that stays light. */
  target: string
  layout: 'islandGuideBar' | 'islandGuideLesson' | 'lessonGuidePart'
  voice: string
  /** Called by the button beside the text. */
  next: () => void
  /** Called when the child does at once what is explained. */
  follow: () => void
}

/** One explanation of Moq's for a child that is new on its island. */
export const HomeGuideStep = ({ target, follow, ...explained }: HomeGuideStepProps) => (
  <Light target={target} dark={80} tapPasses onTap={follow}>
    <Explanation {...explained} />
  </Light>
)

function Explanation({ layout, voice, next }: Omit<HomeGuideStepProps, 'target' | 'follow'>) {
  const moq = useSpeakingMoq(`assets/kiv/music/${voice}.mp3`)
  return (
    <LayoutScreen
      layout={layout}
      fit="fitHeight"
      nodes={{ moq: () => <SkeletonCharacterView player={moq} /> }}
      taps={{ next }}
    />
  )
}
