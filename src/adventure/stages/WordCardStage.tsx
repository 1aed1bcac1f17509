/*
 * Brings in a word with its picture, lets them stand, and takes them away when the lesson ends the
 * page. One state drives both movements: the finished entrance reports START and the finished exit
 * reports END.
 */
import './wordCard.css'
import { useState } from 'react'
import { CustomAnimSlideIn, SlideOutFade, StampScale } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import { ClassicImagePaths } from '../ClassicImagePaths'
import { springing } from '../cards/ReadAloudCard'
import { cardColour, Rail, useShuffledPalette } from './CardRail'
import { type StageProps, useStage } from './useStage'

/** The letter size of a word over its picture, and the width of its place: longer words are smaller. */
const fullSize = 168
/**
 * A letter counts as 0.6 of the letter size, so words of up to six letters keep 168. Seven letters
 * get 680 / 4.2, about 162, and nine get about 126.
 */
const wordWidth = 680

/** A new word: its picture comes in, and Moq looks at it. */
export function WordCardStage(props: StageProps) {
  const { word, entries } = props.content
  const [state, setState] = useState<'comes' | 'stands' | 'leaves'>('comes')
  useShuffledPalette()
  const report = useStage(props, { end: () => setState('leaves') })
  const entered = () => {
    // An end during the entrance has already set "leaves", and going back to "stands" would stop
    // the exit that reports END.
    setState(now => (now === 'comes' ? 'stands' : now))
    report('START')
  }
  return (
    <div className="card-rail word-card">
      <StampScale phase={state === 'leaves' ? 'END' : 'START'}>
        <b style={{ fontSize: Math.min(fullSize, wordWidth / (0.6 * word.length)) }}>{word}</b>
      </StampScale>
      <SlideOutFade active={state === 'leaves'} index={0} onDone={() => report('END')}>
        <CustomAnimSlideIn active={state === 'comes'} index={0} curve={springing} onDone={entered}>
          <div className="large-card">
            <PathImage className="moq" path={ClassicImagePaths.moqLooks} />
            <div style={{ backgroundColor: cardColour(0) }}>
              <PathImage path={entries[0]?.path} fit="contain" />
            </div>
          </div>
        </CustomAnimSlideIn>
      </SlideOutFade>
      <Rail width={800} turn={false} />
    </div>
  )
}
