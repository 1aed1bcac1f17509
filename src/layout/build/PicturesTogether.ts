import { createContext } from 'react'

/** How long a picture may keep the others waiting. Meanwhile the old ones stay. */
const longestMs = 4000

/** Changes several pictures of a layout at the same time, such as for a new season: not first the sky and then the trees. */
export class TogetherChange {
  private underWay = 0
  private due: (() => void)[] = []
  private latest?: ReturnType<typeof setTimeout>

  /** Adds a picture. Call the given function once the picture can be shown, with the function that shows it. */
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
