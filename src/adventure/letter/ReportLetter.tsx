import './letter.css'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { resolveLessonResourcePath } from '@/core/resources/resolveLessonResourcePath'
import { LayoutImageCache } from '@/layout'
import { VectorAnimationView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { PathImage } from '@/ui/pictures/PathImage'
import type { LetterReport, StudyReportCard } from './LetterReport'
import { type LetterStar, letterStars } from './letterStars'

/** The steps of the letter that brings a lesson report. */
export type AnimationPhase =
  | 'none'
  | 'preRender'
  | 'envelope_idle'
  | 'envelope_in'
  | 'letter_in'
  | 'letter_card'
  | 'letter_sentence'
  | 'letter_star'
  | 'letter_seal'
  | 'letter_waiting'

interface ReportLetterProps {
  /** The name of the child to whom the letter goes. */
  name: string
  lessonId: number
  report: LetterReport
  /** The step that is to be shown next. */
  stage: AnimationPhase
  /** Called with the step that has just been shown. */
  onStage: (stage: AnimationPhase) => void
}

const mostCards = 10
const mostSentences = 2
const starPictures: Record<LetterStar, string> = {
  full: 'assets/x/images/star-won.png',
  half: 'assets/kiv/flr/halfstar.png',
  empty: 'assets/x/images/star-missing.png',
}

/**
 * The report on a lesson, as a letter that comes out of its envelope. The page leads through its steps: after
 * "letter_in" it asks for the words ("letter_card") or for the stars as well ("letter_star"), and at last for the seal
 * ("letter_seal").
 */
export function ReportLetter({ name, lessonId, report, stage, onStage }: ReportLetterProps) {
  const [envelope, setEnvelope] = useState<'envelope_in' | 'letter_in'>('envelope_in')
  const cards = useMemo(() => (report.cardList ?? []).slice(0, mostCards), [report])
  const pictures = usePictures(lessonId, cards)
  const sentences = (report.sentenceList ?? []).slice(0, mostSentences)
  const shining = stage === 'letter_star' || stage === 'letter_seal'
  const shown = useEffectEvent(onStage)
  const sealed = stage === 'letter_seal'

  useEffect(() => {
    // A letter without cards has nothing to wait for.
    if (stage === 'letter_card' && cards.length === 0) shown('letter_card')
  }, [stage, cards.length])
  useEffect(() => {
    if (sealed) void SoundEffectPlayer.instance.playEffect('music/fruit_machine_win.mp3')
  }, [sealed])

  return (
    <div className="report-letter">
      <div className="envelope">
        <VectorAnimationView
          file="assets/kiv/flr/envelope.flr"
          animation={envelope}
          onFinished={() => {
            setEnvelope('letter_in')
            onStage(envelope)
          }}
        />
      </div>
      {envelope === 'letter_in' && <h2>Dear {name},</h2>}
      {(shining || stage === 'letter_card' || stage === 'letter_sentence') && (
        <>
          <div className="cards" data-rows={rowsFor(cards.length)}>
            {cards.map((card, index) => (
              <div
                key={card.name}
                className="word"
                style={{ animationDelay: `${index * 0.08}s` }}
                onAnimationEnd={() => onStage('letter_card')}
              >
                <div>{pictures[index] && <PathImage path={pictures[index]} fit="contain" />}</div>
                <b>{card.name}</b>
              </div>
            ))}
          </div>
          <div className="sentences">
            {sentences.map(({ sentence }) => (
              <p
                key={sentence}
                style={{ '--letters': sentence?.length || 1 }}
                onAnimationEnd={() => onStage('letter_sentence')}
              >
                {sentence}
              </p>
            ))}
          </div>
        </>
      )}
      {shining && <Stars score={report.score ?? 0} onThere={() => onStage('letter_star')} />}
      {sealed && (
        <div className="seal">
          <VectorAnimationView
            file="assets/kiv/flr/letter_seal.flr"
            animation="letter_seal"
            onFinished={() => onStage('letter_seal')}
          />
        </div>
      )}
    </div>
  )
}

function rowsFor(cards: number): 'one' | 'two' | 'full' {
  if (cards <= 4) return 'one'
  return cards <= 8 ? 'two' : 'full'
}

/** The pictures of the cards, which are fetched while the envelope still opens. */
function usePictures(lessonId: number, cards: readonly StudyReportCard[]): readonly string[] {
  const [paths, setPaths] = useState<readonly string[]>([])
  useEffect(() => {
    const finding = cards.map(({ imageUri }) => resolveLessonResourcePath(lessonId, imageUri))
    void Promise.all(finding).then(found => {
      setPaths(found)
      for (const path of found) if (path) void LayoutImageCache.imageProviderFor(path).load()
    })
  }, [lessonId, cards])
  return paths
}

/** The stars of the letter, which come one after the other. */
function Stars({ score, onThere }: { score: number; onThere: () => void }) {
  const stars = letterStars(score)
  const last = stars.filter(star => star !== 'empty').length - 1
  return (
    <div className="stars">
      {stars.map((star, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a star is its index
        <span key={index}>
          <PathImage path={starPictures.empty} />
          {star !== 'empty' && (
            <i
              style={{ animationDelay: `${index * 0.7}s` }}
              onAnimationEnd={() => {
                if (index === last) onThere()
              }}
            >
              <PathImage path={starPictures[star]} />
            </i>
          )}
        </span>
      ))}
    </div>
  )
}
