/*
 * Runs one reading of a word or sentence and shows how it went. An effect makes the reading for
 * the current content, and the lesson's play and pause reach it through a ref. The reading's
 * events get their sounds here and are passed on to the lesson. The picture beside the card
 * follows the reading: a microphone at the start, then an animation named after its state.
 */
import './readAloud.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { UserAccount } from '@/core/user/UserAccount'
import { SkeletonCharacterView, type SkeletonPlayer, setVectorNodeImage, VectorAnimationView } from '@/media/animation'
import { StarBurst } from '@/ui/motion/CardEffects'
import { AssessCard } from '../cards/AssessCard'
import { PreviewAssessment } from '../cards/PreviewAssessment'
import { ReadAloudCard } from '../cards/ReadAloudCard'
import { Rail, useShuffledPalette } from './CardRail'
import { sound } from './useQuestion'
import { type StageProps, useStage } from './useStage'

/** The longest time for a reading, in seconds; enough for a sentence. */
const recordSeconds = 10

/** A word or sentence that the child says. Then it hears its recording, and sees whether it was right. */
export const ReadAloudStage = observer((props: StageProps) => {
  const { host, content } = props
  // The card is made once and outlives a single reading: a new reading in the effect below gets
  // the same card.
  const [card] = useState(() => new AssessCard())
  const [assessment, setAssessment] = useState<PreviewAssessment>()
  /** A ref, since the lesson may give the turn before the view has been drawn with the current reading. */
  const latest = useRef<PreviewAssessment>(undefined)
  const [leaves, setLeaves] = useState(false)
  useShuffledPalette()
  const report = useStage(props, {
    play: () => latest.current?.showAndStart(),
    pause: () => latest.current?.dispose(),
    end() {
      card.emitPreviewEvent('End')
      // Only the marks for right and wrong have a leaving animation, and its finish reports END.
      // In other states nothing would finish, so END has to be reported here.
      if (assessment?.picture === 'True' || assessment?.picture === 'False') setLeaves(true)
      else report('END')
    },
  })
  useEffect(() => {
    const line = { sentence: content.word, lesson: host.lesson.lesson, recordSeconds }
    // The sounds are extra: these two events go on to the lesson like the others.
    const made = new PreviewAssessment(line, card, event => {
      if (event === 'TRUE') sound('card_right')
      if (event === 'FALSE') sound('deng')
      report(event)
    })
    latest.current = made
    setAssessment(made)
    // If the turn came before this reading was made, the play handler found the ref empty and did
    // nothing, so the reading has to be started here.
    if (host.command === 'play') made.showAndStart()
    // Runs on leaving the page and also before a reading for new content is made, so two don't run
    // side by side.
    return () => made.dispose()
  }, [card, content, host, report])
  const passed = assessment?.passed ?? false
  return (
    <div className="read-aloud">
      <div className="card-rail">
        <ReadAloudCard
          card={card}
          reading={assessment}
          picture={props.page.type === 'assess' ? (content.entries[0]?.path ?? '') : undefined}
          word={content.word}
          onEntered={() => report('START')}
        />
        <Rail width={640} turn={false} />
      </div>
      <div className="speaker" data-on={assessment?.picture !== undefined}>
        {assessment?.picture && (
          <div>
            {assessment.picture === 'Start' ? (
              <SkeletonCharacterView
                skeleton="assets/x/spine/microphone/microphone"
                animation={assessment.speaking ? 'input' : 'standby'}
              />
            ) : (
              <VectorAnimationView
                file="assets/kiv/flr/assess.flr"
                animation={`assess_${assessment.picture.toLowerCase()}${leaves ? '_out' : ''}`}
                loop={assessment.picture === 'Review'}
                onLoaded={wearOwnFace}
                onFinished={name => {
                  // A picture of "True" plays assess_true first and assess_true_out once the
                  // lesson ends the page. Only the second may report END.
                  if (name.endsWith('_out')) report('END')
                }}
              />
            )}
            {passed && <StarBurst />}
          </div>
        )}
      </div>
    </div>
  )
})

/**
 * Puts the child's own picture on the artwork's "face" node; without one the artwork stays as it
 * was loaded.
 */
function wearOwnFace(artwork: SkeletonPlayer): void {
  const { headImgUri } = UserAccount.instance.student
  if (headImgUri) void setVectorNodeImage(artwork, 'face', headImgUri)
}
