import { makeAutoObservable } from 'mobx'
import { withChildName } from '@/core/script/childName'
import type { SelectItem } from '@/core/script/scriptItems'
import { UserAccount } from '@/core/user/UserAccount'
import { shuffled } from '@/platform/clock'

export interface SelectOption {
  /** The option's place in the item's list, where the right one stands first. */
  index: number
  /** A text, or the name of a card's picture. */
  value: string
  mark?: 'right' | 'wrong'
}

/** A question with its cards, in another order each time. The first tap counts. */
export class SelectView {
  readonly kind: 'pictures' | 'texts'
  options: SelectOption[]
  /** Whether the cards are shown: they come when the question has been said. */
  revealed = false
  private mistakes = 0
  private answer?: (option: SelectOption) => void

  constructor(
    { images, options = [] }: SelectItem,
    /** The side from which the cards come. */
    readonly side: 'left' | 'right',
  ) {
    const name = UserAccount.instance.nameInLessons
    this.kind = images ? 'pictures' : 'texts'
    const values = images ?? options.map(text => withChildName(text, name))
    const all = values.map((value, index) => ({ index, value }))
    // An option that stands there twice would be right on one card and wrong on the other.
    this.options = shuffled(all.filter(({ index, value }) => values.indexOf(value) === index))
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get optionTapOpen(): boolean {
    return this.answer !== undefined
  }

  get texts(): string[] {
    return this.options.map(({ value }) => value)
  }

  /**
   * Whether a card invites a tap: all do when the child hesitates, and the right one alone when it goes wrong again and
   * again.
   */
  beckons({ index }: SelectOption): 'gently' | 'clearly' | undefined {
    if (!this.optionTapOpen) return undefined
    if (this.mistakes < 2) return 'gently'
    return index === 0 ? 'clearly' : undefined
  }

  /** Shows the cards, and gives the one that the child taps. */
  ask(): Promise<SelectOption> {
    this.revealed = true
    for (const option of this.options) option.mark = undefined
    return new Promise(resolve => this.wait(resolve))
  }

  onOptionTapped(option: SelectOption): void {
    const { answer } = this
    this.answer = undefined
    answer?.(option)
  }

  mark(option: SelectOption, mark: 'right' | 'wrong'): void {
    option.mark = mark
    if (mark === 'wrong') this.mistakes++
  }

  private wait(answer: (option: SelectOption) => void): void {
    this.answer = answer
  }
}
