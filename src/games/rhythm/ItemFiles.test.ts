/*
 * Checks that a recording which the partner lacks is replaced by the usual voice, once `load` has
 * tried to fetch it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import type { GameItem } from './gameItems'
import { ItemFiles, voiceOf } from './ItemFiles'

afterEach(() => vi.unstubAllGlobals())

test('what a girl who dances has no voice for is said by the usual one', async () => {
  AppState.instance.storeSettings = { rhythmPartner: { sex: 'girl' } }
  // Only the partner's "pear" is missing; "apple" must keep her voice, so the fallback goes by
  // text and not by speaker.
  vi.stubGlobal('fetch', async (address: string) =>
    address.endsWith('AssetManifest.json')
      ? new Response('{}')
      : new Response('x', { status: /emma_pear/.test(address) ? 404 : 200 }),
  )
  const examples = ['apple', 'pear'].map(en => ({ en, zh: '', image: '' }))
  const item: GameItem = { type: 'flow', uuid: '', word: '', examples }
  await new ItemFiles().load(item)
  expect(['apple', 'pear'].map(voiceOf)).toEqual([
    'courses/sounds/dialogues/emma_apple.mp3',
    'courses/sounds/dialogues/moq_pear.mp3',
  ])
})
