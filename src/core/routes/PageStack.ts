import { makeAutoObservable, observableRef, observableShallow } from 'mobx'
import type { ComponentType } from 'react'

/** How a page comes and goes. */
export type PageTransition = 'fadeScale' | 'none' | 'inFromRight' | 'inFromBottom' | 'fadeIn' | 'cupertino' | 'native'

export interface PageContent {
  /** The page's location, for logs and for the question which page is on top. */
  name: string
  /** Two pages with the same key are one: going there again keeps the page and its state. */
  key: string
  screen: ComponentType<{ args: unknown }>
  args: unknown
  transition: PageTransition
  transitionMs: number
  /** True for a pop-up, below which the last page stays in sight. */
  seeThrough?: boolean
}

/** A page on a stack. */
export class Page {
  /** `entering` and `leaving` last as long as the transition. */
  phase: 'entering' | 'open' | 'leaving' = 'entering'
  /** The page stack of the older screens, on the page that shows them. */
  inside?: PageStack
  /** Whoever waits for this page's result opens the next page: until that covers it, this one stays in sight. */
  leadsOn = false
  readonly result: Promise<unknown>
  private settle: (result: unknown) => void = () => {}
  private backAction?: () => boolean

  constructor(
    readonly id: number,
    public content: PageContent,
  ) {
    this.result = new Promise(resolve => {
      this.settle = resolve
    })
    makeAutoObservable<this, 'settle' | 'backAction'>(this, {
      content: observableRef,
      inside: observableRef,
      leadsOn: false,
      result: false,
      settle: false,
      backAction: false,
    })
  }

  /**
   * Sets what the screen does on back; the action gives true where it has dealt with it. Gives the function that unsets
   * it.
   */
  onBack(action: () => boolean): () => void {
    this.backAction = action
    return () => {
      if (this.backAction === action) this.backAction = undefined
    }
  }

  takesBack(): boolean {
    return this.backAction?.() ?? false
  }

  close(result?: unknown): void {
    this.settle(result)
  }
}

let pagesMade = 0

/** Pages on top of each other. The app has one; the older screens have one of their own inside a page. */
export class PageStack {
  pages: Page[] = []
  /** Pages that are closed but still seen while they go, or until the page that took their place covers them. */
  leaving: Page[] = []

  constructor() {
    makeAutoObservable(this, { pages: observableShallow, leaving: observableShallow }, { autoBind: true })
  }

  get top(): Page | undefined {
    return this.pages.at(-1)
  }

  /** The page that the child sees: it may be one of the older screens, inside the page on top. */
  get front(): Page | undefined {
    return this.top?.inside?.top ?? this.top
  }

  /** How many pages lie on each other, those of the older screens among them. */
  get depth(): number {
    return this.pages.reduce((depth, { inside }) => depth + (inside?.depth ?? 1), 0)
  }

  push(content: PageContent): Page {
    const page = new Page(++pagesMade, content)
    this.pages.push(page)
    return page
  }

  /** The new page stands in the place of the one on top: whoever waits for that one gets this one's result. */
  replaceTop(content: PageContent): Page {
    const old = this.pages.pop()
    const page = this.push(content)
    if (old) {
      this.leaving.push(old)
      void page.result.then(result => old.close(result))
    }
    return page
  }

  /** Closes the page on top. It leaves the stack at once, and the screen with its transition. */
  pop(result?: unknown): boolean {
    if (this.top?.leadsOn) {
      this.top.leadsOn = false
      this.top.close(result)
      return true
    }
    const page = this.pages.pop()
    if (!page) return false
    this.dropCovered()
    this.dismiss(page)
    page.close(result)
    return true
  }

  /**
   * Leaves this page alone on the stack; one with the same key is kept, and gets the new argument. The closed ones give
   * no result.
   */
  replaceAll(content: PageContent): Page {
    const keptPage = this.pages.find(page => page.content.key === content.key)
    const gonePages = this.pages.filter(page => page !== keptPage)
    const page = keptPage ?? new Page(++pagesMade, content)
    if (keptPage) keptPage.content = content
    // A page on top that was still on its way is dropped without being shown.
    if (!keptPage && this.top?.phase === 'open') this.leaving.push(this.top)
    this.pages = [page]
    for (const old of gonePages) old.close()
    return page
  }

  settled(page: Page): void {
    if (page.phase === 'leaving') {
      this.leaving = this.leaving.filter(other => other !== page)
    } else {
      page.phase = 'open'
      if (this.pages.includes(page)) this.dropCovered()
    }
  }

  private dropCovered(): void {
    this.leaving = this.leaving.filter(page => page.phase === 'leaving')
  }

  private dismiss(page: Page): void {
    if (page.content.transition === 'none') return
    page.phase = 'leaving'
    this.leaving.push(page)
  }
}
