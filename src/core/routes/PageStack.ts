import { makeAutoObservable, observableRef, observableShallow } from 'mobx'
import type { ComponentType } from 'react'

/** How a page comes and goes. */
export type PageTransition = 'fadeScale' | 'none' | 'inFromRight' | 'inFromBottom' | 'fadeIn' | 'cupertino' | 'native'

export interface PageContent {
  /** The location, for logs and for the question which page is on top. */
  name: string
  /** Going to a page whose key is there already keeps that page and its state. */
  key: string
  screen: ComponentType<{ args: unknown }>
  args: unknown
  transition: PageTransition
  transitionMs: number
  /** A pop-up: the page below stays in sight. */
  seeThrough?: boolean
}

/** One page on a stack. */
export class Page {
  /** `entering` and `leaving` last as long as the transition. */
  phase: 'entering' | 'open' | 'leaving' = 'entering'
  /** The older screens have a stack of their own. */
  inside?: PageStack = undefined
  /** Whoever waits for its result leads on to the next page: until that covers it, it stays in sight. */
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

  /** The screen's own answer to back: true where it has dealt with it. Gives the function that forgets it. */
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

  /** The one that the child sees: it may be one of the older screens, inside the page on top. */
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

  /** The page and its result are gone when this returns; its picture goes with the transition. */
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

  /** Leaves this page alone on the stack; one that is there already gets the new argument. Pages below give no result to whoever waits for one. */
  replaceAll(content: PageContent): Page {
    const kept = this.pages.find(page => page.content.key === content.key)
    const gone = this.pages.filter(page => page !== kept)
    const page = kept ?? new Page(++pagesMade, content)
    if (kept) kept.content = content
    // A page that nobody has seen yet doesn't even begin.
    if (!kept && this.top?.phase === 'open') this.leaving.push(this.top)
    this.pages = [page]
    for (const old of gone) old.close()
    return page
  }

  settled(page: Page): void {
    if (page.phase === 'leaving') this.leaving = this.leaving.filter(other => other !== page)
    else {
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
