import { deflateSync } from 'node:zlib'
import { afterEach, expect, test, vi } from 'vitest'
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { network } from '@/platform/network'
import { playStory } from './playStory'

// The lesson page closes without a result, or never opens.
vi.mock('../openLesson', () => ({ openLesson: async () => undefined }))
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['the child has left waits for it', 'courses/publish/enlighten/2.1.jzst', true, undefined],
  ['is made for another host keeps nobody from the next part', 'https://games.example.com/7/game.json', true, 1],
  ['can not be reached now may still be played', 'https://games.example.com/8/game.json', false, undefined],
])('a story that %s', async (_, manifestUrl, isOnline, share) => {
  vi.spyOn(network, 'online', 'get').mockReturnValue(isOnline)
  vi.stubGlobal('fetch', async (address: string) => {
    if (!isOnline) throw new TypeError('Failed to fetch')
    return address.endsWith('/2.1.jzst')
      ? new Response(deflateSync('{"scripts":[]}'))
      : new Response('{}', { status: address.endsWith('AssetManifest.json') ? 200 : 404 })
  })
  lessonAtHand.detail = { lessonId: 7, lessonStages: [], manifestUrl }
  expect(await playStory()).toBe(share)
})
