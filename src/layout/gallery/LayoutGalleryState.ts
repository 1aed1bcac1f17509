import { ScreenState } from '@/core/screens/ScreenState'
import { layoutPath } from '../build/loadLayout'
import { assetPaths } from './assetPaths'

/** The displays that the app is made for. */
export const displays = {
  '16:9': { width: 2208, height: 1242 },
  '4:3': { width: 1656, height: 1242 },
  '20:9': { width: 2760, height: 1242 },
} as const
export type DisplayName = keyof typeof displays

export interface LayoutGalleryArguments {
  /** Shows this one alone, over the whole page. */
  layout?: string
  texts?: Record<string, string>
}

export class LayoutGalleryState extends ScreenState {
  layouts: readonly string[] = []
  chosen = ''
  shown: readonly DisplayName[] = ['16:9']
  search = ''
  /** Outlines every named node and tells what is under the finger. */
  showsNames = false
  pointedAt = ''

  constructor(readonly args: LayoutGalleryArguments = {}) {
    super()
    if (args.layout) this.chosen = layoutPath(args.layout)
  }

  override async start(): Promise<void> {
    this.layouts = await this.own(assetPaths('assets/x/layouts/', '.jzst'))
  }

  get found(): readonly string[] {
    const wanted = this.search.trim().toLowerCase()
    return this.layouts.filter(path => path.toLowerCase().includes(wanted))
  }

  choose(path: string): void {
    this.chosen = path
    this.pointedAt = ''
  }

  /** To the next or the previous one of the list. */
  step(by: number): void {
    const next = this.found[this.found.indexOf(this.chosen) + by]
    if (next) this.choose(next)
  }

  showAll(): void {
    this.chosen = ''
  }

  override back(): boolean {
    if (!this.chosen || this.args.layout) return false
    this.showAll()
    return true
  }
}
