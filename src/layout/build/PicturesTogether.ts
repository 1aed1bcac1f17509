import { createContext } from 'react'

/** How long one picture may keep the others waiting. Meanwhile the old ones stay. */
const longestMs = 4000

/** The pictures that change in a layout: a new season comes as a whole, not first its sky and then its trees. */
export class TogetherChange {
  private underWay = 0
  private due: (() => void)[] = []
  private latest?: ReturnType<typeof setTimeout>

  /** Gives the function that is told how the picture is shown, once it can be. */
  begin(): (show: () => void) => void {
    this.underWay++
    this.latest ??= setTimeout(() => this.showAll(), longestMs)
    return show => {
      this.due.push(show)
      this.underWay--
      if (!this.underWay || !this.latest) this.showAll()
    }
  }

  private showAll(): void {
    clearTimeout(this.latest)
    this.latest = undefined
    for (const show of this.due.splice(0)) show()
  }
}

export const PicturesTogether = createContext<TogetherChange | undefined>(undefined)
