/*
 * Feeds fetchMusicPage a stubbed server reply with two songs and checks which of them get through
 * its schema.
 */
import { expect, test, vi } from 'vitest'
import { fetchMusicPage } from './readingApi'

test('a song that nobody scores is there, and one that can not be used costs only itself', async () => {
  const song = { id: 1, lessonId: null, name: 'Ten Ducks', audioUri: 'ducks.mp3', coverImageUri: null }
  const content = [
    { ...song, stuAudio: { id: 1, status: 1, progress: 40 } },
    { ...song, id: null, stuAudio: null },
  ]
  // The second song has a null id and drops out; the first keeps its place although its cover is
  // null.
  vi.stubGlobal('fetch', async () => Response.json({ status: 0, result: { audioPage: { content } } }))
  const reply = await fetchMusicPage()
  expect(reply?.result?.audioPage.content).toMatchObject([{ name: 'Ten Ducks', coverImageUri: '' }])
})
