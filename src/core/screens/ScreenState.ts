import { _autoActionBound, type AnnotationsMap, computed, makeObservable, observable } from 'mobx'
import { reportUncaught } from '@/platform/errors'
import { ApiError } from '../net/ApiError'
import type { ApiReply } from '../net/ApiReply'
import { watchRefreshSignal } from '../net/refreshSignal'
import { notices } from '../notices'

/** The steps in which a screen gives back what it holds; within a step, in the order in which things were taken. */
const releaseSteps = ['services', 'observers', 'listeners', 'timers', 'players', 'switches', 'log'] as const
type ReleaseStep = (typeof releaseSteps)[number]

/** The error where a page couldn't load what it needs; another try may help. */
export class NothingCame extends Error {}
/** The error where the server refuses to give this child what the page needs; its message says why. */
export class Refused extends NothingCame {}

/**
 * What a screen knows and does. A subclass has its fields, its operations and perhaps a `load` and a `start`; whatever
 * it takes (a timer, a player, a listener, a request) it hands to this class, which gives all of it back when the screen
 * closes.
 */
export abstract class ScreenState {
  private readonly releases: { step: ReleaseStep; release: () => void }[] = []
  private readonly ending = new AbortController()
  /** True where the page had to open with what a slow service had answered before. */
  private isBehind = false

  /**
   * Loads what the page can't do without, before anything is shown. Where it fails, the page says so and lets the child
   * try again; it also tries by itself when the network is back.
   */
  load?(): Promise<void>

  /** Runs once, when all is loaded and before the child sees the screen. */
  start(): void | Promise<void> {}

  /**
   * Called for the device's or the browser's back. Give true where the screen has dealt with it; otherwise the page
   * closes.
   */
  back(): boolean {
    return false
  }

  /** Closes the screen's page, where no other lies over it. `screen` fills this in. */
  closePage: (result?: unknown) => void = () => {}

  get released(): boolean {
    return this.ending.signal.aborted
  }

  /** Aborts when the screen closes: for requests. */
  get signal(): AbortSignal {
    return this.ending.signal
  }

  /**
   * Waits for a result that belongs to the screen: one that arrives after it has closed is dropped, with all that would
   * have followed.
   */
  own<T>(result: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      result.then(
        value => {
          if (!this.released) resolve(value)
        },
        error => {
          if (!this.released) reject(error)
        },
      )
    })
  }

  /** The result of a request; nothing where it failed, of which the child has been told. */
  async ask<T>(request: Promise<T>): Promise<T | undefined> {
    try {
      return await this.own(request)
    } catch (error) {
      if (error instanceof ApiError || error instanceof NothingCame) return undefined
      throw error
    }
  }

  /** The result of a request in `load`, without which there is no page. */
  async need<T>(request: Promise<Partial<ApiReply<T>> | undefined>): Promise<T> {
    const reply = await this.own(request)
    if (reply?.isBehind) this.isBehind = true
    if (reply?.result !== undefined) return reply.result
    throw reply?.ok === false && reply.msg ? new Refused(reply.msg) : new NothingCame()
  }

  /** Calls `renew` when the page is out of date: for `start`, where it may have opened with old answers. */
  keepUpToDate(renew: () => unknown): void {
    this.listening(watchRefreshSignal(renew))
    if (this.isBehind) renew()
  }

  /** Shows the busy sign for as long as this takes and the screen is open. */
  async busyWith(work: Promise<void>): Promise<void> {
    const done = notices.showLoadingMask()
    const forget = this.atRelease('switches', done)
    await work.finally(() => {
      forget()
      done()
    })
  }

  /** Runs the action later, unless the screen closes first. Gives the function that cancels it. */
  after(milliseconds: number, action: () => void): () => void {
    const timer = setTimeout(() => {
      forget()
      action()
    }, milliseconds)
    const forget = this.atRelease('timers', () => clearTimeout(timer))
    return () => {
      clearTimeout(timer)
      forget()
    }
  }

  every(milliseconds: number, action: () => void): () => void {
    const timer = setInterval(action, milliseconds)
    const forget = this.atRelease('timers', () => clearInterval(timer))
    return () => {
      clearInterval(timer)
      forget()
    }
  }

  /** Takes what a `listen` or `watch` gave: the function that ends the subscription. */
  listening(unsubscribe: () => void): void {
    this.atRelease('listeners', unsubscribe)
  }

  /** Takes a player, controller or stage, and disposes of it when the screen closes. */
  holding<T extends { dispose(): void }>(player: T): T {
    this.atRelease('players', () => player.dispose())
    return player
  }

  /** Runs `release` when the screen closes. Gives the function that takes it back. */
  atRelease(step: ReleaseStep, release: () => void): () => void {
    const entry = { step, release }
    if (this.released) release()
    else this.releases.push(entry)
    return () => {
      const index = this.releases.indexOf(entry)
      if (index >= 0) this.releases.splice(index, 1)
    }
  }

  /** Called when the page closes; one release that fails doesn't keep the others. */
  release(): void {
    if (this.released) return
    this.ending.abort()
    const held = this.releases.splice(0)
    const inOrder = releaseSteps.flatMap(step => held.filter(entry => entry.step === step))
    for (const { release } of inOrder) {
      try {
        release()
      } catch (error) {
        reportUncaught(error)
      }
    }
  }
}

/**
 * Makes a state watchable: fields are observable, getters computed, methods bound to the state, so that a screen can
 * pass them on as they are. Done from outside, since a base class can't see the fields of its subclasses.
 */
export function observed<T extends ScreenState>(state: T): T {
  const annotations: Record<string, unknown> = {}
  for (const field of Object.keys(state))
    if (!['releases', 'ending', 'isBehind'].includes(field)) annotations[field] = observable
  for (
    let prototype = Object.getPrototypeOf(state);
    prototype && prototype !== ScreenState.prototype;
    prototype = Object.getPrototypeOf(prototype)
  ) {
    for (const [name, member] of Object.entries(Object.getOwnPropertyDescriptors(prototype))) {
      if (name === 'constructor' || name in annotations) continue
      if (member.get) annotations[name] = computed
      else if (typeof member.value === 'function') annotations[name] = _autoActionBound
    }
  }
  return makeObservable(state, annotations as AnnotationsMap<T, never>, { autoBind: true })
}
