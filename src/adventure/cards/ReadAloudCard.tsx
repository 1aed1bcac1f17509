import './readAloudCard.css'
import { observer } from 'mobx-react-lite'
import { BounceScale, CustomAnimSlideIn, SlideOutFade, SwingLoop, WobbleShake } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import type { AssessCard } from './AssessCard'
import { stagePastelPalette } from './palette'

interface ReadAloudCardProps {
  card: AssessCard
  face: 'img' | 'text'
  /** The path of the picture, or the word. */
  content: string
  /** Stands below a picture. */
  word?: string
  onEntered: () => void
}

/** The word that the child reads aloud, or its picture. */
export const ReadAloudCard = observer(({ card, face, content, word, onEntered }: ReadAloudCardProps) => {
  const { event, emitPreviewEvent } = card
  const wait = () => emitPreviewEvent('Wait')
  const entered = () => {
    onEntered()
    wait()
  }
  return (
    <CustomAnimSlideIn active={event === 'Slide'} index={0} curve={springing} onDone={entered}>
      <SlideOutFade active={event === 'End'} index={0}>
        <WobbleShake active={event === 'False'} onDone={wait}>
          <BounceScale active={event === 'True'} onDone={wait}>
            <SwingLoop active={event === 'Wait'}>
              {face === 'img' ? <SpokenPicture path={content} word={word} /> : <SpokenWord word={content} />}
            </SwingLoop>
          </BounceScale>
        </WobbleShake>
      </SlideOutFade>
    </CustomAnimSlideIn>
  )
})

const SpokenPicture = ({ path, word }: { path: string; word: string | undefined }) => (
  <div className="spoken-picture">
    <div style={{ backgroundColor: stagePastelPalette[0] }}>
      <PathImage path={path} fit="contain" />
    </div>
    {word && <b style={{ fontSize: Math.min(108, wordWidth / (0.6 * word.length)) }}>{word}</b>}
  </div>
)

/** Long words are written smaller. */
const wordWidth = 480

const SpokenWord = ({ word }: { word: string }) => <div className="spoken-word">{word}</div>

const period = 0.4

/** Shoots past its place and springs back a few times. */
export function springing(moment: number): number {
  return 1 + 2 ** (-10 * moment) * Math.sin(((moment - period / 4) * 2 * Math.PI) / period)
}
