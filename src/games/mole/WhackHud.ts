import { makeAutoObservable } from 'mobx'
import type { Prop } from './props'
import type { FlowWord } from './questions'

export interface Prompt {
  picture: string
  voice: boolean
  /** The parts of the English text; empty where the child isn't to read it. */
  english: readonly FlowWord[]
  chinese: string
}

/** The values on the boards. Points and combo count up when their numbers have flown there. */
export class WhackHud {
  seconds = 0
  points = 0
  combo = 0
  prompt?: Prompt
  /** The props that the child holds, and how many of each kind. */
  props: { prop: Prop; count: number }[] = []

  constructor() {
    makeAutoObservable(this)
  }

  hold(prop: Prop): void {
    const held = this.props.find(each => each.prop.type === prop.type)
    this.props = held
      ? this.props.map(each => (each === held ? { prop, count: each.count + 1 } : each))
      : [...this.props, { prop, count: 1 }]
  }

  spend(prop: Prop): void {
    const left = this.props.map(each => (each.prop.type === prop.type ? { ...each, count: each.count - 1 } : each))
    this.props = left.filter(({ count }) => count > 0)
  }
}
