import type { Account } from './account'

export type SampleState = 'new' | 'mid' | 'far'

/** A child at the point of the road that a picture or a journey needs. */
export function sampleChild(account: Account, _state: SampleState): void {
  account.profile = { name: 'Danny', sex: 'boy', birthday: '2017-05-04 00:00:00.000', ageRange: '6-8岁' }
  account.guideFinished = true
}
