import { ScreenState } from '@/core/screens/ScreenState'
import type { NodeBindings } from '../build/bindNodes'
import { layoutPath } from '../build/loadLayout'
import { currentColourTheme, setColourTheme } from '../model/designColours'
import { assetPaths } from './assetPaths'

/** The displays that the app is made for. */
export const displays = {
  '16:9': { width: 2208, height: 1242 },
  '4:3': { width: 1656, height: 1242 },
  '20:9': { width: 2760, height: 1242 },
} as const
export type DisplayName = keyof typeof displays
export const displayNames: readonly DisplayName[] = ['16:9', '4:3', '20:9']

export const colourThemes = [
  'brown',
  'blue',
  'pink',
  'Cozy_Living_Room',
  'Happy_Farm',
  'Beach_Holiday',
  'Birthday_Party',
  'Undersea_World',
  'Animal_Park',
  'Magic_Library',
  'Sky_Castle',
  'Toy_Store',
]

/** With `layout`, that layout is shown alone over the whole page, with the given bindings. */
interface LayoutGalleryArguments extends Pick<NodeBindings, 'texts' | 'shown' | 'pictures' | 'progress'> {
  layout?: string
}

export class LayoutGalleryPage extends ScreenState {
  layouts: readonly string[] = []
  chosen = ''
  search = ''
  shownDisplays: readonly DisplayName[] = ['16:9']
  theme = currentColourTheme()
  hasSamples = false
  /** True where every named node has an outline, and the page shows the name of the one under the finger. */
  showsNames = false
  pointedAt = ''

  constructor(readonly args: LayoutGalleryArguments = {}) {
    super()
    if (args.layout) this.chosen = layoutPath(args.layout)
    this.atRelease('switches', () => setColourTheme())
  }

  override async load(): Promise<void> {
    this.layouts = await this.own(assetPaths('assets/x/layouts/', '.jzst'))
  }

  get foundLayouts(): readonly string[] {
    const wanted = this.search.trim().toLowerCase()
    return this.layouts.filter(path => path.toLowerCase().includes(wanted))
  }

  find(text: string): void {
    this.search = text
  }

  choose(path: string): void {
    this.chosen = path
    this.pointedAt = ''
  }

  /** Shows another layout of the list, `by` places further on. */
  step(by: number): void {
    const next = this.foundLayouts[this.foundLayouts.indexOf(this.chosen) + by]
    if (next) this.choose(next)
  }

  /** Shows or hides a display; at least one of them stays. */
  toggleDisplay(name: DisplayName): void {
    const wanted = new Set(this.shownDisplays)
    if (!wanted.delete(name)) wanted.add(name)
    if (wanted.size > 0) this.shownDisplays = displayNames.filter(other => wanted.has(other))
  }

  wear(theme: string): void {
    setColourTheme(theme)
    this.theme = theme
  }

  toggleSamples(): void {
    this.hasSamples = !this.hasSamples
  }

  toggleNames(): void {
    this.showsNames = !this.showsNames
  }

  pointAt(node: string): void {
    this.pointedAt = node
  }

  /** Goes from one layout back to all of them. */
  override back(): boolean {
    if (!this.chosen || this.args.layout) return false
    this.choose('')
    return true
  }
}
