import { useState } from 'react'
import { PathImage } from '@/ui/pictures/PathImage'
import { PictureRegionItem } from '../cards/PictureRegionItem'
import { StandingFrame } from './StandingFrame'
import { useQuestion } from './useQuestion'
import type { StageProps } from './useStage'

const width = 1140

/**
 * A question about a large picture, such as "Where is the balloon?" In the evening, only things that can be tapped are
 * bright.
 */
export function ClickPictureStage(props: StageProps) {
  const [whole, answer, ...others] = props.content.entries
  const [scale, setScale] = useState(0)
  const question = useQuestion(props, answer, () => question.report('END'))
  if (!whole || !answer) return null
  return (
    <StandingFrame turn={question.enabled}>
      <div
        className="evening"
        onLoad={({ target }) => {
          if (!scale && target instanceof HTMLImageElement && target.naturalWidth) setScale(width / target.naturalWidth)
        }}
      >
        <PathImage path={whole.path} width={width} />
      </div>
      {scale > 0 &&
        [answer, ...others].map((entry, position) => (
          <PictureRegionItem key={entry.name} entry={entry} position={position} scale={scale} {...question} />
        ))}
    </StandingFrame>
  )
}
