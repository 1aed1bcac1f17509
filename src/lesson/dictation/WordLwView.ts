import { makeAutoObservable, observableRef } from 'mobx'
import type { FoundWords } from './findWords'

export interface CheckedPaper extends FoundWords {
  photo: ImageBitmap
  /** How many words were dictated. */
  count: number
}

/** What the child sees while words are dictated, and what its paper has shown. */
export class WordLwView {
  /** The number of the word that is said now, from 0. */
  current = 0
  /** How much of the word's time is over, from 0 to 1. */
  passed = 0
  checked?: CheckedPaper
  finish = () => {}

  constructor(
    readonly count: number,
    /** The side on which the child sits. */
    readonly side: 'left' | 'right',
  ) {
    makeAutoObservable(this, { checked: observableRef, finish: false })
  }

  say(word: number): void {
    this.current = word
    this.passed = 0
  }

  pass(passed: number): void {
    this.passed = passed
  }

  /** Shows the checked paper until the child has seen enough. */
  show(checked: CheckedPaper): Promise<void> {
    this.checked = checked
    return new Promise(resolve => {
      this.finish = resolve
    })
  }
}
