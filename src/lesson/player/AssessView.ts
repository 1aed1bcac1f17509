import { makeAutoObservable } from 'mobx'
import { type HeardWord, markOf, piecesIn, type Reading, type WordMark } from '@/media/speech'
import type { LessonCharacter } from '../stage'

type Mark = 'heard' | WordMark

interface TextPart {
  text: string
  /** The letter with which the part begins. */
  at: number
  mark?: Mark
}

/** The child's own part: a text to read aloud, and how it went. */
export class AssessView {
  /** How many letters of the text have been heard. */
  heardLetters = 0
  /** How well each word was read, once the reading is scored. */
  words: readonly HeardWord[] = []
  /** The stars of the reading, 1 to 3, while they are shown. */
  stars = 0
  passed?: boolean
  /** Says the word on the card once more, while the child may speak. */
  sayAgain?: () => void

  constructor(
    readonly text: string,
    /** The side on which the child sits: where nobody stands. */
    readonly side: 'left' | 'right',
    /** The picture and the meaning of a single word, which its card shows. */
    readonly picture?: string,
    readonly meaning?: string,
  ) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  begin(): void {
    this.heardLetters = 0
    this.words = []
    this.stars = 0
    this.passed = undefined
  }

  hear(letters: number): void {
    this.heardLetters = letters
  }

  grade({ passed, words, score }: Reading): void {
    this.passed = passed
    this.words = words
    this.stars = passed ? 2 : 1
    if (score >= 9) this.stars = 3
  }

  /** The text in parts: what was heard and what wasn't, while the child reads; afterwards each word by itself. */
  get parts(): TextPart[] {
    const { text, heardLetters } = this
    if (this.passed === undefined)
      return [
        { text: text.slice(0, heardLetters), at: 0, mark: 'heard' },
        { text: text.slice(heardLetters), at: heardLetters },
      ]
    let end = 0
    return piecesIn(text).map((piece, index) => {
      const at = end
      end += piece.length
      return { text: piece, at, mark: markOf(this.words[index]?.score ?? 0) }
    })
  }
}

/** The side on which the child sits: whoever speaks looks there. */
export function childsSide(role: LessonCharacter | undefined): 'left' | 'right' {
  return role?.facingSign === -1 ? 'left' : 'right'
}
