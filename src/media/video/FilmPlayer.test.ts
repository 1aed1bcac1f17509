// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { FilmPlayer } from './FilmPlayer'

test('a film whose time comes while the tablet is put away begins once it is back, and one that rests goes on resting', () => {
  const film = new FilmPlayer({ ended() {}, failed() {} })
  const turn = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
    return film.element.paused
  }
  turn('hidden')
  film.open('/film.mp4')
  expect(film.element.paused).toBe(true)
  expect([turn('visible'), turn('hidden'), turn('visible')]).toEqual([false, true, false])
  film.pause()
  expect([turn('hidden'), turn('visible')]).toEqual([true, true])
  film.dispose()
})
