import { makeAutoObservable } from 'mobx'

const forgetting: (() => void)[] = []

/**
 * What a room keeps of the signed-in child while the app runs: a class whose fields have their first values. Screens may
 * watch it, and the next child on this tablet finds it as new.
 */
export function childState<State extends object>(Fresh: new () => State): State {
  const state = makeAutoObservable(new Fresh(), {}, { deep: false, autoBind: true })
  forgetting.push(() => Object.assign(state, new Fresh()))
  return state
}

export function forgetChild(): void {
  for (const forget of forgetting) forget()
}
