import type { Skeleton } from './Skeleton'
import type { SkeletonAnimation, TimedEvent } from './SkeletonData'

export interface PlayOptions {
  /**
   * The track on which the animation plays: a higher track covers lower ones, but only the parts that its animation
   * moves.
   */
  track?: number
  /** How many seconds the transition from the last pose takes. */
  mix?: number
}

/** One animation on its track. */
interface Play {
  animation: SkeletonAnimation
  loop: boolean
  time: number
  over: boolean
  /** Called once: with true at the end of the first round, with false where another animation has taken the track. */
  finish: (played: boolean) => void
}

type TimedEventListener = (event: TimedEvent, animation: SkeletonAnimation) => void

const usualMix = 0.1

/**
 * The animations that a skeleton plays on its tracks: moves them on, reports events and ends, and sets the skeleton's
 * pose.
 */
export class AnimationState {
  timeScale = 1
  onEvent: TimedEventListener | undefined
  private readonly tracks: (Play | undefined)[] = []
  /** The pose before the transition; `mixing` tells how many seconds of the transition are left. */
  private readonly before: Float32Array
  private mixing = 0
  private mixTime = 1
  /** True until the first animation has been shown, which begins without a transition. */
  private fresh = true

  constructor(readonly skeleton: Skeleton) {
    this.before = new Float32Array(skeleton.pose.length)
  }

  /**
   * Plays an animation. Gives true at the end of its first round; false where it is replaced, or the figure doesn't
   * have it.
   */
  play(name: string, loop = false, { track = 0, mix = usualMix }: PlayOptions = {}): Promise<boolean> {
    const animation = this.skeleton.data.animations.get(name)
    if (!animation) return Promise.resolve(false)
    this.leave(track, mix)
    return new Promise(finish => {
      this.tracks[track] = { animation, loop, time: 0, over: false, finish }
    })
  }

  /** Ends the animation on a track; the parts that it moved go back to the lower tracks, or to rest. */
  clear(track = 0, mix = usualMix): void {
    this.leave(track, mix)
  }

  /** Ends all animations; each `play` that still waits gives false. */
  end(): void {
    for (let track = 0; track < this.tracks.length; track++) this.leave(track, 0)
  }

  playing(track = 0): string | undefined {
    return this.tracks[track]?.animation.name
  }

  /** True where nothing moves until another animation is played. */
  get resting(): boolean {
    if (this.timeScale === 0) return true
    if (this.mixing > 0) return false
    for (let track = 0; track < this.tracks.length; track++) {
      const play = this.tracks[track]
      if (play && !play.over) return false
    }
    return true
  }

  /** True while an animation plays that doesn't repeat: a caller may wait for its end. */
  get awaited(): boolean {
    return this.timeScale > 0 && this.tracks.some(play => play && !play.over && !play.loop)
  }

  advance(seconds: number): void {
    const step = seconds * this.timeScale
    if (this.mixing > 0) this.mixing -= seconds
    for (let track = 0; track < this.tracks.length; track++) {
      const play = this.tracks[track]
      if (play && !play.over) this.move(play, track, step)
    }
  }

  pose(): void {
    const { skeleton } = this
    skeleton.rest()
    for (let track = 0; track < this.tracks.length; track++) {
      const play = this.tracks[track]
      if (!play) continue
      skeleton.apply(play.animation, play.time)
      this.fresh = false
    }
    if (this.mixing > 0) {
      const done = 1 - this.mixing / this.mixTime
      skeleton.mixFrom(this.before, done * done * (3 - 2 * done))
    }
    skeleton.place()
  }

  private leave(track: number, mix: number): void {
    const left = this.tracks[track]
    this.tracks[track] = undefined
    left?.finish(false)
    if (this.fresh || mix <= 0) return
    this.before.set(this.skeleton.pose)
    this.mixing = mix
    this.mixTime = mix
  }

  private move(play: Play, track: number, step: number): void {
    const { duration } = play.animation
    let from = play.time
    play.time += step
    while (play.loop && duration > 0 && play.time >= duration) {
      this.tell(play, track, from, Infinity)
      play.finish(true)
      play.time -= duration
      from = 0
    }
    play.over = play.time >= duration
    if (play.over) play.time = duration
    this.tell(play, track, from, play.over ? Infinity : play.time)
    if (play.over) play.finish(true)
  }

  /** Reports the events between two moments. A listener may start something else, which ends this animation's events. */
  private tell(play: Play, track: number, from: number, until: number): void {
    const { events } = play.animation
    for (let index = 0; index < events.length; index++) {
      const event = events[index]!
      if (event.time >= from && event.time < until && this.tracks[track] === play) this.onEvent?.(event, play.animation)
    }
  }
}
