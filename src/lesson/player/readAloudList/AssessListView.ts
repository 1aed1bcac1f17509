import { makeAutoObservable } from 'mobx'
import { cardPath } from '@/core/resources/courseAssets'
import type { PicturedWord } from '@/core/script/scriptItems'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'

/** How a list of lines is played: the child listens, repeats each line, or taps the lines that it wants to hear. */
export type ReadingMode = 'listen' | 'follow' | 'free'

interface WordPicture {
  path: string
  /** The letter with which the picture's word begins. */
  at: number
}

interface AnswerFeedbackState {
  text: string
  /** The pictures, in the order in which their words are heard. */
  pictures: readonly WordPicture[]
  /** How many letters have been heard, from the voice or from the child. */
  letters: number
  isHeard: boolean
  /** The time from which on the line can be tapped again. */
  tapsFrom: number
  passed?: boolean
}

const tapPauseMs = 1500

function picturesIn(line: string, words: readonly PicturedWord[]): WordPicture[] {
  const plain = ` ${line.toLowerCase().replaceAll(/[^a-z'-]/g, ' ')} `
  return words
    .map(({ word, image }) => ({ path: cardPath(image), at: plain.indexOf(` ${word.toLowerCase()} `) }))
    .filter(({ at }) => at >= 0)
    .sort((one, other) => one.at - other.at)
}

/** A text whose lines a child hears and says. */
export class AssessListView {
  readonly lines: AnswerFeedbackState[]
  /** The line that is heard or said now. */
  current = -1
  speaking = false
  private tapped?: number
  private wake?: () => void

  constructor(
    texts: readonly string[],
    public mode: ReadingMode,
    private readonly silence: () => void,
    words: readonly PicturedWord[] = [],
  ) {
    this.lines = texts.map(text => ({
      text,
      pictures: picturesIn(text, words),
      letters: 0,
      isHeard: false,
      tapsFrom: 0,
    }))
    makeAutoObservable<this, 'silence'>(this, { silence: false }, { autoBind: true })
  }

  get texts(): string[] {
    return this.lines.map(({ text }) => text)
  }

  /** A line that was heard before can be heard again. */
  canBeHeard(line: number): boolean {
    return this.mode === 'free' || this.lines[line]?.isHeard === true
  }

  /** Notes a tap on a line. It does nothing while somebody speaks, or right after another one on the same line. */
  tap(line: number): void {
    debugLog(`你点击了自定义组件 ${line}`)
    const shown = this.lines[line]
    if (!shown || !this.canBeHeard(line) || this.speaking || clock.elapsed() < shown.tapsFrom) return
    shown.tapsFrom = clock.elapsed() + tapPauseMs
    this.tapped = line
    debugLog('停止播放音频 ：：：')
    this.silence()
    this.wake?.()
  }

  /** The line that was tapped meanwhile, once. */
  takeTap(): number | undefined {
    const { tapped } = this
    this.tapped = undefined
    return tapped
  }

  get tapWaits(): boolean {
    return this.tapped !== undefined
  }

  waitForTap(): Promise<void> {
    return new Promise(resolve => {
      if (this.tapWaits) resolve()
      else this.wake = resolve
    })
  }

  begin(line: number): void {
    this.current = line
    const state = this.lines[line]
    if (state) {
      state.letters = 0
      state.isHeard = true
      state.passed = undefined
    }
  }

  hear(letters: number): void {
    const line = this.lines[this.current]
    if (line) line.letters = letters
  }

  speak(speaking: boolean): void {
    this.speaking = speaking
  }

  grade(passed: boolean): void {
    const line = this.lines[this.current]
    if (line) {
      line.passed = passed
      line.letters = passed ? line.text.length : line.letters
    }
  }

  setMode(mode: ReadingMode): void {
    this.mode = mode
    this.current = -1
  }
}
