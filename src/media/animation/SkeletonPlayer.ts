import { debugLog } from '@/platform/log'

/** The files of a figure: their common path without ending, or the two paths where they differ. */
export type SkeletonFiles = string | { atlas: string; skeleton: string }

export interface SkeletonEvent {
  name: string
  /** Seconds from the start of the animation. */
  time: number
  animation: string
}

export interface SkeletonOptions {
  /** One skin, or several worn together. */
  skin?: string | readonly string[]
  /** Played as soon as the figure is there. */
  animation?: string
  /** Whether that first animation repeats; it does unless told otherwise. */
  loop?: boolean
  /** How fast everything plays: 1 as it was drawn. */
  timeScale?: number
  onEvent?: (event: SkeletonEvent) => void
}

export interface PlayOptions {
  /** Higher tracks play over lower ones and move only what they name. */
  track?: number
  /** Seconds in which the figure goes over from what it did before. */
  mix?: number
}

/**
 * One character or effect of a screen: it loads, plays and answers, whether or not a `SkeletonView` shows it yet. A
 * screen state makes it with `this.holding(new SkeletonPlayer(…))`, and the screen draws `<SkeletonView player={…} />`.
 */
export class SkeletonPlayer {
  constructor(
    readonly files: SkeletonFiles,
    readonly options: SkeletonOptions = {},
  ) {}

  /** Settled once the figure is there or can't be had; it never fails. */
  readonly loaded: Promise<boolean> = Promise.resolve(false)

  /**
   * Plays an animation once, or over and over. Waits until the figure has loaded. Gives true when it has come to its end
   * (of the first round when it loops), false when something else took its place or the figure doesn't have it.
   */
  async play(name: string, loop = false, _options: PlayOptions = {}): Promise<boolean> {
    debugLog(`${name} ${loop}`)
    return false
  }

  /** Plays the animations one after the other; the last one repeats. */
  async playInTurn(...names: string[]): Promise<void> {
    for (const [index, name] of names.entries()) if (!(await this.play(name, index === names.length - 1))) return
  }

  /** What plays on a track now. */
  playing(_track = 0): string | undefined {
    return undefined
  }

  setSkin(_skin: string | readonly string[]): void {}

  dispose(): void {}
}
