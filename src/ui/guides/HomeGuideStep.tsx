import { useEffect, useState } from 'react'
import { LayoutScreen } from '@/layout'
import { mapMascot, SkeletonView } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'
import { Light } from './Light'

interface HomeGuideStepProps {
  /** What lies in the light. */
  target: string
  layout: 'islandGuideBar' | 'islandGuideLesson' | 'lessonGuidePart'
  voice: string
  /** The button beside the words. */
  next: () => void
  /** The child does at once what is explained. */
  follow: () => void
}

/** Moq shows one thing to a child that is new on its island. */
export const HomeGuideStep = ({ target, follow, ...explained }: HomeGuideStepProps) => (
  <Light target={target} dark={80} tapPasses onTap={follow}>
    <Explanation {...explained} />
  </Light>
)

function Explanation({ layout, voice, next }: Omit<HomeGuideStepProps, 'target' | 'follow'>) {
  const [moq] = useState(mapMascot)
  useEffect(() => {
    const moqsVoice = new OneVoice()
    let left = false
    const speak = async () => {
      await moq.play('speak1_1')
      if (left) return
      void moq.play('speak1_2', true)
      await moqsVoice.say(`assets/kiv/music/${voice}.mp3`)
      void moq.playInTurn('speak1_3', 'stand')
    }
    void moq.loaded.then(speak)
    return () => {
      left = true
      moqsVoice.stop()
      moq.dispose()
    }
  }, [moq, voice])
  return (
    <LayoutScreen
      layout={layout}
      fit="fitHeight"
      nodes={{ moq: () => <SkeletonView player={moq} /> }}
      taps={{ next }}
    />
  )
}
