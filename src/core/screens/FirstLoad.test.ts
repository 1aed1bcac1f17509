import { expect, test, vi } from 'vitest'
import { network } from '@/platform/network'
import { FirstLoad } from './FirstLoad'
import { observed, ScreenState } from './ScreenState'

class Ranking extends ScreenState {
  rows: string[] = []
  started = 0

  constructor(private readonly replies: ({ result?: string[] } | undefined)[]) {
    super()
  }

  override async load(): Promise<void> {
    this.rows = await this.need(Promise.resolve(this.replies.shift()))
  }

  override start(): void {
    this.started++
  }
}

test('a page waits for what it needs, and asks again when told to or when the network is back', async () => {
  let changed: (online: boolean) => void = () => {}
  vi.spyOn(network, 'watch').mockImplementation(listener => {
    changed = listener
    return () => {}
  })
  const ranking = observed(new Ranking([undefined, {}, { result: ['Lily'] }, { result: ['never asked'] }]))
  const load = new FirstLoad(ranking)
  const settled = () => new Promise(resolve => setTimeout(resolve))

  load.begin()
  expect(load.stage).toBe('waits')
  await settled()
  expect(load.stage).toBe('failed')
  expect(ranking.started).toBe(0)
  changed(true)
  await settled()
  expect(load.stage).toBe('failed')
  await load.retry()
  changed(false)
  changed(true)
  await settled()
  expect(load.stage).toBe('done')
  expect(ranking.started).toBe(1)
  expect(ranking.rows).toEqual(['Lily'])
})
