import './pictures.css'
import { useState } from 'react'
import { PathImage } from '@/ui/pictures/PathImage'
import { StandingFrame } from './StandingFrame'
import { type StageProps, useStage } from './useStage'

/** A picture that Jim shows, in a frame on the table. */
export const PictureStage = (props: StageProps) => (
  <Revealed {...props}>
    {path => (
      <StandingFrame>
        <PathImage path={path} width={1140} />
      </StandingFrame>
    )}
  </Revealed>
)

/** A moving picture that Jim shows, on a sheet of paper of its own size. */
export const GifStage = (props: StageProps) => (
  <Revealed {...props}>
    {path => (
      <div className="moving-picture">
        <PathImage path={path} fit="contain" />
      </div>
    )}
  </Revealed>
)

/** A picture that is uncovered from the left, and covered towards the left. */
function Revealed({ children, ...props }: StageProps & { children: (path: string) => React.ReactNode }) {
  const [leaves, setLeaves] = useState(false)
  const report = useStage(props, { end: () => setLeaves(true) })
  return (
    <div className="revealed" data-leaves={leaves} onAnimationEnd={() => report(leaves ? 'END' : 'START')}>
      {children(props.content.entries[0]?.path ?? '')}
    </div>
  )
}
