import { observable } from 'mobx'

/** How many requests are under way that want to be seen. */
const requests = observable.box(0)

export function isLoadingMaskShown(): boolean {
  return requests.get() > 0
}

export function showLoadingMask(): void {
  requests.set(requests.get() + 1)
}

export function hideLoadingMask(): void {
  requests.set(Math.max(0, requests.get() - 1))
}
