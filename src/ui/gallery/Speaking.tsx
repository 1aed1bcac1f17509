/*
 * Lets a sentence be read aloud and shows loudness, words and the final score. A reading starts
 * from the field, the button or a ready sentence, and all go through read, which clears the last
 * outcome, waits for the evaluation and then stores the new one. The speech functions are not tied
 * to the component, so it stops them itself on leaving.
 */
import './speaking.css'
import { useEffect, useRef, useState } from 'react'
import { AppState } from '@/core/startup/AppState'
import { childSettings } from '@/core/user/childSettings'
import {
  type HeardWord,
  playLocalRecording,
  type Reading,
  startSpeechEvaluation,
  stopSpeechEvaluation,
  uploadEvaluatedRecording,
} from '@/media/speech'
import { TextField } from '../fields/TextField'
import { showFirstAssessGuide } from '../guides/firstGuides'
import { Act, Sample } from './Sample'

const lines = ['Hello!', "It's a duck.", 'I can see a big elephant.', 'What do you want for lunch?']

/**
 * The text shown in place of a score when a reading ends with a reason.
 */
const reasons = {
  refused: '没有麦克风',
  silent: '没有听到声音',
  failed: '语音引擎没有准备好',
  timeout: '时间到了',
  interrupted: '录音被打断了',
  dropped: '已取消',
}

function showGuide(): void {
  // Removed before the guide is asked for, so that it meets the settings of a child who has not
  // seen it.
  childSettings.remove('first-assess')
  void showFirstAssessGuide()
}

function send(text: string, { voicePath, score }: Reading): void {
  const key = `${AppState.instance.userId}_${text}`
  // Sent as a whole number, ten times the score with the rest cut off: 7.86 becomes 78.
  void uploadEvaluatedRecording({ voicePath, key, lessonId: 0, score: Math.trunc(score * 10) })
}

/** Hears any sentence read, and shows live what it understands. */
export function Speaking() {
  const [text, setText] = useState(lines[1] ?? '')
  const [writing, setWriting] = useState(false)
  const [listening, setListening] = useState(false)
  const [words, setWords] = useState<HeardWord[]>([])
  const [reading, setReading] = useState<Reading>()
  const loudness = useRef<HTMLMeterElement>(null)
  // The effect does nothing on mounting; the function it returns is the cleanup, which stops the
  // evaluation at unmounting. React calls it without arguments, so keepCallback is not set, unlike
  // in the stop button, where the awaited reading is still wanted.
  useEffect(() => stopSpeechEvaluation, [])

  const read = async (line: string) => {
    setText(line)
    setWriting(false)
    setWords([])
    setReading(undefined)
    setListening(true)
    const onIntensity = (value: number) => {
      // Written straight to the meter, so the stream of loudness values causes no renders.
      if (loudness.current) loudness.current.value = value
    }
    const newReading = await startSpeechEvaluation(line, { maxRecordSeconds: 15, onWords: setWords, onIntensity })
    // Leaves the state alone: a newer reading may have begun by now, and clearing listening here
    // would switch off its display.
    if (newReading.reason === 'dropped') return
    setListening(false)
    setReading(newReading)
    setWords(newReading.words)
  }

  return (
    <Sample title="口语" wide>
      <div className="place field-place">
        <TextField
          label="句子"
          value={text}
          onChange={setText}
          focused={writing}
          onFocused={setWriting}
          onEnter={() => read(text)}
        />
      </div>
      <Act
        label={listening ? '停' : '读'}
        onTap={() => (listening ? stopSpeechEvaluation({ keepCallback: true }) : read(text))}
      />
      <Act label="第一次" onTap={showGuide} />
      {lines.map(line => (
        <Act key={line} label={line} onTap={() => read(line)} />
      ))}
      <div className="heard" data-listening={listening}>
        <meter ref={loudness} min={0} max={100} aria-label="音量" />
        {words.map(({ word, score }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a word may come twice, and only its place tells them apart
          <span key={`${index} ${word}`} data-good={score >= 6}>
            {word} <small>{score}</small>
          </span>
        ))}
        {reading && (
          <output data-good={reading.passed}>
            {reading.reason ? reasons[reading.reason] : reading.score.toFixed(1)}
          </output>
        )}
        {reading?.voicePath && (
          <>
            <Act label="听录音" onTap={() => playLocalRecording(reading.voicePath)} />
            <Act label="上传" onTap={() => send(text, reading)} />
          </>
        )}
      </div>
    </Sample>
  )
}
