import { piecesIn, type Reading, startSpeechEvaluation, stopSpeechEvaluation } from '@/media/speech'
import { debugLog } from '@/platform/log'
import { showFirstAssessGuide } from '@/ui/guides/firstGuides'
import { Listening, patience } from '@/ui/microphone/Listening'
import type { Play } from './Play'

/** How long the child sees the microphone before Moq explains it. */
const seenFirstMs = 600

interface HearingOptions {
  /** The side of the screen on which the line stands; undefined where the child dubs a role. */
  side?: 'left' | 'right'
  /** Ends the reading earlier than the lesson does. */
  signal?: AbortSignal
  /** Runs before the child is asked for the line again. */
  beforeAgain?: () => Promise<void>
}

/**
 * Hears the child read a line. What was interrupted, by a pause or a call, is asked again once the lesson goes on: it says
 * nothing about the child.
 */
export async function hearLine(
  play: Play,
  line: string,
  onHeard: (letters: number) => void,
  { side, signal = play.signal, beforeAgain }: HearingOptions = {},
): Promise<Reading> {
  const { clock } = play.stage
  const pieces = piecesIn(line)
  const endOnPause = clock.onPause(paused => {
    if (paused) stopSpeechEvaluation()
  })
  try {
    for (;;) {
      await clock.during(explainMicrophone(play, side))
      // The sound that praised the last reading isn't the child's voice.
      play.stage.audio.stopAll()
      // The microphone may be in sight already, and stays there.
      const listening = play.listening ?? new Listening()
      play.listening = listening
      let heardLetters = 0
      const evaluation = startSpeechEvaluation(line.toLowerCase(), {
        ...patience,
        signal,
        isBeginner: play.lesson.isForBeginners,
        onWords(words) {
          // The letters up to the last word that was heard. They only grow while a child reads.
          heardLetters = Math.max(heardLetters, pieces.slice(0, words.length).join('').length)
          debugLog(`echoText ::: ${words.map(({ word }) => word).join(' ')} ${heardLetters}`)
          onHeard(heardLetters)
        },
        onOpen: listening.open,
        onIntensity(loudness) {
          debugLog(`录音强度 ：：：： ${loudness}`)
          listening.hear(loudness)
        },
        onVoiceActivity() {
          debugLog('vadStatus ::: 2')
          listening.begin()
        },
      })
      const reading = await clock.during(evaluation)
      play.listening = undefined
      const isCutOff = reading.reason === 'interrupted' || reading.reason === 'dropped'
      if (!isCutOff || signal.aborted) return reading
      await beforeAgain?.()
    }
  } finally {
    endOnPause()
  }
}

/**
 * Moq explains the microphone, once to each child. If he is in the lesson, he does it from his own place; beside a
 * board, he stands before whoever is there.
 */
async function explainMicrophone(play: Play, side?: 'left' | 'right'): Promise<void> {
  const { stage } = play
  const moq = stage.characters.onStage.find(({ roleName }) => roleName === 'moq')
  const isDubbing = side === undefined
  const showMoq = (seen: boolean) => {
    if (moq) moq.visible = seen
    // A line that the child dubs stays in sight.
    if (moq && !isDubbing) stage.bubbles.visible = seen
  }
  const bring = async () => {
    play.listening = new Listening()
    play.listening.open()
    await stage.clock.wait(seenFirstMs)
    showMoq(false)
  }
  const isNear = !isDubbing && (moq !== undefined || play.readAloudList !== undefined)
  await showFirstAssessGuide({ read: side, isNear, bring, signal: play.signal })
  showMoq(true)
}
