import { makeAutoObservable, observableRef } from 'mobx'

export type ProgressKind = 'circular' | 'line' | 'text'

interface Buttons {
  /** The label of the quiet button on the left. */
  exit?: string
  /** The label of the button that leads on. */
  next?: string
  answer(chosen: 'exit' | 'next'): void
}

/** The lesson's controls, which lie over the stage. The play sets them; `TeachGameUiLayer` shows them. */
export class TeachGameUi {
  progressKind?: ProgressKind
  done = 1
  total = 1
  /** The share of wrong answers so far, shown in a level test. */
  wrongText = ''
  title = ''
  tips = ''
  bottomTips = ''
  pauseVisible = false
  buttons?: Buttons

  constructor() {
    makeAutoObservable(this, { buttons: observableRef }, { autoBind: true })
  }

  get progressFraction(): number {
    return Math.min(1, this.done / this.total)
  }

  setProgress(done: number, total: number): void {
    this.done = Math.max(1, done)
    this.total = total
  }

  /** Offers one or two ways on, and gives the chosen one. */
  async choose(labels: { exit?: string; next?: string }): Promise<'exit' | 'next'> {
    this.bottomTips = ''
    const chosen = await new Promise<'exit' | 'next'>(answer => {
      this.setExitContinueButtons({ ...labels, answer })
    })
    this.setExitContinueButtons(undefined)
    return chosen
  }

  private setExitContinueButtons(buttons: Buttons | undefined): void {
    this.buttons = buttons
  }
}
