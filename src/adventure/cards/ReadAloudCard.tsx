import './readAloudCard.css'
import { observer } from 'mobx-react-lite'
import { BounceScale, CustomAnimSlideIn, SlideOutFade, SwingLoop, WobbleShake } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import type { AssessCard } from './AssessCard'
import { HighlightedCaptionPainter } from './HighlightedCaptionPainter'
import type { PreviewAssessment } from './PreviewAssessment'
import { stagePastelPalette } from './stagePastelPalette'

interface ReadAloudCardProps {
  card: AssessCard
  /** The reading, which tells how many letters have been read. */
  reading: PreviewAssessment | undefined
  /** The picture of the word; without one, the word stands alone. */
  picture: string | undefined
  word: string
  onEntered: () => void
}

/** The card that the child reads aloud: a word, or its picture. */
export const ReadAloudCard = observer(({ card, reading, picture, word, onEntered }: ReadAloudCardProps) => {
  const { event, emitPreviewEvent } = card
  const wait = () => emitPreviewEvent('Wait')
  const entered = () => {
    onEntered()
    wait()
  }
  const caption = (
    <HighlightedCaptionPainter text={word} letters={reading?.heardLetters ?? 0} wrong={reading?.picture === 'False'} />
  )
  return (
    <CustomAnimSlideIn active={event === 'Slide'} index={0} curve={springing} onDone={entered}>
      <SlideOutFade active={event === 'End'} index={0}>
        <WobbleShake active={event === 'False'} onDone={wait}>
          <BounceScale active={event === 'True'} onDone={wait}>
            <SwingLoop active={event === 'Wait'}>
              {picture === undefined ? (
                <div className="spoken-word">{caption}</div>
              ) : (
                <div className="spoken-picture">
                  <div style={{ backgroundColor: stagePastelPalette[0] }}>
                    <PathImage path={picture} fit="contain" />
                  </div>
                  {word && <b style={{ fontSize: Math.min(108, wordWidth / (0.6 * word.length)) }}>{caption}</b>}
                </div>
              )}
            </SwingLoop>
          </BounceScale>
        </WobbleShake>
      </SlideOutFade>
    </CustomAnimSlideIn>
  )
})

/** Words that are wider than this are written smaller. */
const wordWidth = 480

const period = 0.4

/** A curve that shoots past its end and springs back a few times. */
export function springing(moment: number): number {
  return 1 + 2 ** (-10 * moment) * Math.sin(((moment - period / 4) * 2 * Math.PI) / period)
}
