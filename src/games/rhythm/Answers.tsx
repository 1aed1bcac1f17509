import { observer } from 'mobx-react-lite'
import { type PointerEvent, useLayoutEffect, useRef } from 'react'
import { everyFrame } from '@/platform/frames'
import { MicrophoneTurn } from '@/ui/microphone/MicrophoneTurn'
import { TapHint } from '@/ui/motion/CardEffects'
import type { BeatWordOption, BeatWordsGame, ChoiceTouch } from './BeatWordsGame'
import { beatMs } from './beat'

interface GameProps {
  game: BeatWordsGame
}

/** The movement of a drum that is hit. */
const gives = { scale: ['1', '1.08 0.88', '0.96 1.06', '1'] }

const touchOf = (event: PointerEvent, index: number): ChoiceTouch => {
  const { left, top, width } = event.currentTarget.getBoundingClientRect()
  return { index, time: event.timeStamp, at: { x: left + width / 2, y: top } }
}

const barMs = 4 * beatMs

/**
 * Lets everything that can be hit swell towards each beat, while the child still learns to feel the beat. Where the
 * music can't be heard, it only moves now and then.
 */
function showBeat(game: BeatWordsGame, element: HTMLElement | null): (() => void) | undefined {
  if (!element) return undefined
  const end = everyFrame(() => {
    const interval = game.mode === 'rhythm' ? beatMs : barMs
    const next = game.msToNextBeat(performance.now(), interval)
    const near = 1 - Math.min(next, interval - next, beatMs / 2) / (beatMs / 2)
    element.style.setProperty('--beat', near.toFixed(2))
  })
  return () => {
    end()
    element.style.removeProperty('--beat')
  }
}

/** The choices that the child can hit: drums, two cards, or the microphone. */
export const Answers = observer(({ game }: GameProps) => {
  const { choices, speaking, phase, practice } = game
  const judging = phase === 'check' && !practice
  const hinted = practice ? practice.step < 3 : game.score.rhythmLevel === 1
  return (
    <>
      {choices.length > 0 && (
        <div
          ref={hinted ? element => showBeat(game, element) : undefined}
          className={judging ? 'judgements' : 'drums'}
          data-count={choices.length}
          key={`${phase} ${practice?.step}`}
        >
          {choices.map(choice => (
            <Answer key={choice.index} game={game} choice={choice} judging={judging} />
          ))}
        </div>
      )}
      {speaking && (
        <button
          ref={hinted ? element => showBeat(game, element) : undefined}
          type="button"
          className="bare microphone"
          data-on-beat={speaking.onBeat}
          aria-label="说"
          onPointerDown={event => game.touch(touchOf(event, 0))}
        >
          <MicrophoneTurn loudness={speaking.loudness} spoken={speaking.listening} seconds={10} />
        </button>
      )}
    </>
  )
})

/** One choice. It reacts in the frame of the touch; the time of the touch decides how well the beat was hit. */
const Answer = observer(({ game, choice, judging }: GameProps & { choice: BeatWordOption; judging: boolean }) => {
  const { index, text, mark, hits } = choice
  const alone = game.choices.length === 1
  const button = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    if (hits) button.current?.animate(gives, 300)
  }, [hits])
  return (
    <button
      ref={button}
      type="button"
      className="bare answer-drum"
      data-mark={mark}
      aria-label={text || '小鼓'}
      onPointerDown={event => game.touch(touchOf(event, index))}
      onClick={event => {
        if (event.detail === 0) game.touch({ index, time: event.timeStamp, at: { x: 0, y: 0 } })
      }}
    >
      {judging ? (
        <img src={`/assets/x/games/beat_words/item-${index + 1}.png`} alt="" draggable={false} />
      ) : (
        <img src={`/assets/x/games/beat_words/img-${alone ? 2 : 1}.png`} alt="" draggable={false} />
      )}
      {text && <span style={{ fontSize: text.length > 12 ? 44 : 60 }}>{text}</span>}
      {alone && !hits && !game.practice && <TapHint />}
    </button>
  )
})
