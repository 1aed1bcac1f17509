import { debugLog } from '@/platform/log'
import { wholeWords } from '../wholeWords'

/** A word or a sentence that the moles have carried off. */
export interface Entry {
  text: string
  chinese: string
  image: string
}

/** The piece of a text that one mole carries. */
export interface AnswerPiece {
  text: string
  image: string
  /** True where a mole on the meadow, or the next one to come, has the piece. */
  dealt: boolean
}

/** Which parts of a text are missing, by the game's names for it; without `mode` none is. */
interface Hint {
  mode: string
  keyWords: readonly string[]
  sightWords: readonly string[]
}

/** A part of the text that is asked. A missing part has a "_" for each letter. */
export interface FlowWord {
  text: string
  /** Whether the part is there, is the next gap to fill, or is missing. Gaps are filled from left to right. */
  state: 'there' | 'next' | 'missing'
}

type Span = readonly [from: number, to: number]

/** A text with gaps, such as "c_t", until somebody hits the mole with the "a". The gaps are filled from left to right. */
export class QuestionItem {
  readonly pieces: readonly AnswerPiece[]
  private readonly gaps: readonly Span[]
  private readonly hidden: boolean
  private filled = 0

  constructor(
    readonly entry: Entry,
    hint: Hint,
  ) {
    const { text, image } = entry
    const gaps = gapsIn(text, hint).filter(([from, to]) => text.slice(from, to).trim())
    this.hidden = hint.mode !== ''
    this.gaps = gaps.length ? gaps : [[0, text.length]]
    this.pieces = this.gaps.map(([from, to]) => ({ text: text.slice(from, to).trim(), image, dealt: false }))
    for (const piece of this.pieces) debugLog(`addAnswer ：：：${text} ${piece.text}`)
  }

  get isSolved(): boolean {
    return this.filled >= this.gaps.length
  }

  /** The piece that goes into the first open gap. */
  get wantedPiece(): AnswerPiece | undefined {
    return this.pieces[this.filled]
  }

  fits({ text }: AnswerPiece): boolean {
    return text.toLowerCase() === this.wantedPiece?.text.toLowerCase()
  }

  fillIn(): void {
    this.filled++
  }

  /** Opens all gaps, so that the text can be asked again. */
  resetAnswers(): void {
    this.filled = 0
    for (const piece of this.pieces) piece.dealt = false
  }

  /** The stretches of the text, in their order. */
  get flow(): FlowWord[] {
    const { text } = this.entry
    if (!this.hidden) return [{ text, state: 'there' }]
    const words: FlowWord[] = []
    let end = 0
    for (const [from, to] of this.gaps.slice(this.filled)) {
      words.push({ text: text.slice(end, from), state: 'there' })
      words.push({ text: text.slice(from, to).replaceAll(/\S/g, '_'), state: end ? 'missing' : 'next' })
      end = to
    }
    return [...words, { text: text.slice(end), state: 'there' as const }].filter(word => word.text)
  }
}

function gapsIn(text: string, { mode, keyWords, sightWords }: Hint): Span[] {
  const { length } = text
  const half = Math.ceil(length / 2)
  const words = (wanted: readonly string[]) => (wanted.length ? spansOf(text, wholeWords(wanted)) : [])
  const either = (first: readonly string[], second: readonly string[]) => {
    const found = words(first)
    return found.length ? found : words(second)
  }
  switch (mode) {
    case 'first':
      return [[0, 1]]
    case 'last':
      return [[length - 1, length]]
    case 'vowel':
      return spansOf(text, /[aeiou]/gi)
    case 'forward50':
      return [[0, half]]
    case 'back50':
      return [[half, length]]
    case 'completely':
      return spansOf(text, text.includes(' ') ? /\S+/g : /./g)
    case 'keyword':
      return either(keyWords, sightWords)
    case 'sightwords':
      return either(sightWords, keyWords)
    default:
      return []
  }
}

const spansOf = (text: string, pattern: RegExp): Span[] =>
  Array.from(text.matchAll(pattern), ({ 0: found, index }) => [index, index + found.length])
