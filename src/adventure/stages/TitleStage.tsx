/*
 * Plays a part's title in three steps: it comes in, idles in a loop, and goes out when the lesson
 * ends it. The word "review", for example, plays dahuigu_in, dahuigu_idle and dahuigu_out.
 */
import { useEffect, useState } from 'react'
import { VectorAnimationView } from '@/media/animation'
import { type StageProps, useStage } from './useStage'

/** The animation with the title of each part, by the part's name. */
const sections: Record<string, string> = {
  new_words: 'xinpengyou',
  click_the_words: 'diandiankan',
  extra_words: 'bujizhan',
  review: 'dahuigu',
  quiz_time: 'kaokaoni',
  scratch_the_words: 'guaguakan',
  pre_test: 'fenjiceshi',
}

/** The title of the next part, over the whole screen. */
export function TitleStage(props: StageProps) {
  const section = sections[props.content.word]
  const [phase, setPhase] = useState('in')
  const report = useStage(props, { end: () => setPhase('out') })
  useEffect(() => {
    // A word without a title has no animation whose finish could report, so the stage reports
    // FINAL by itself.
    if (!section) report('FINAL')
  }, [section, report])
  if (!section) return null
  return (
    <div className="title">
      <VectorAnimationView
        file="assets/kiv/flr/zhuanchang.flr"
        animation={`${section}_${phase}`}
        loop={phase === 'idle'}
        fit="cover"
        onFinished={name => {
          // If the end came while the title was still coming in, "out" must not be overwritten
          // with "idle".
          if (name.endsWith('_in')) setPhase(now => (now === 'in' ? 'idle' : now))
          if (name.endsWith('_out')) report('END')
        }}
      />
    </div>
  )
}
