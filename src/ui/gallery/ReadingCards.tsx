/*
 * Shows a picture card and a word card with the assessment that listens to the child, and a
 * picture region beside them. The 说 button starts the assessment, which is tied to the picture
 * card alone; the other buttons send the same event to both cards. The component is an observer,
 * so a change in the observable state it reads while rendering draws it again.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { VectorAnimationView } from '@/media/animation'
import { AssessCard, type AssessCardEvent } from '../stageItems/AssessCard'
import { CardEventNotifier } from '../stageItems/cardEvents'
import { PictureRegionItem } from '../stageItems/PictureRegionItem'
import { PreviewAssessment } from '../stageItems/PreviewAssessment'
import { ReadAloudCard } from '../stageItems/ReadAloudCard'
import { Act } from './Sample'

const word = 'headphone'
const line = { sentence: word, lesson: { id: 0, unit: 0, number: 0 }, recordSeconds: 5 }
const figure = 'assets/x/images/figmas/img_lily_'
const region = { name: 'castle', path: `${figure}castle.png?at=150_40` }

/** A picture and a word to read aloud. The child hears itself, and its picture shows how it was. */
export const ReadingCards = observer(() => {
  // Made once and kept until unmounting. The effect below depends on this card, so a new one at
  // each render would dispose and remake the assessment each time.
  const [picture] = useState(() => new AssessCard())
  const [text] = useState(() => new AssessCard())
  const [notifier] = useState(() => new CardEventNotifier())
  const [assessment, setAssessment] = useState<PreviewAssessment>()
  useEffect(() => {
    // Made in an effect so that the cleanup can dispose it on leaving. At the first render there
    // is no assessment yet, which is why its uses below allow for undefined.
    const made = new PreviewAssessment(line, picture, () => {})
    setAssessment(made)
    return () => made.dispose()
  }, [picture])
  const tell = (event: AssessCardEvent) => () => {
    picture.emitPreviewEvent(event)
    text.emitPreviewEvent(event)
  }
  // The animation's name follows the assessment's picture: 'Review' plays assess_review, the one
  // that loops.
  return (
    <>
      <ReadAloudCard card={picture} face="img" content={`${figure}${word}.png`} onEntered={() => {}} />
      <ReadAloudCard card={text} face="text" content={word} onEntered={() => {}} />
      {assessment?.picture && (
        <VectorAnimationView
          file="assets/kiv/flr/assess.flr"
          animation={`assess_${assessment.picture.toLowerCase()}`}
          loop={assessment.picture === 'Review'}
          style={{ width: 300, height: 300 }}
        />
      )}
      <div className="sky">
        <PictureRegionItem
          {...{ notifier, position: 0, enabled: true, entry: region, scale: 0.5 }}
          onItemTapped={() => {}}
          onItemEvent={() => {}}
        />
      </div>
      <Act label="说" onTap={() => assessment?.showAndStart()} />
      <Act label="对" onTap={tell('True')} />
      <Act label="错" onTap={tell('False')} />
      <Act label="走" onTap={tell('End')} />
    </>
  )
})
