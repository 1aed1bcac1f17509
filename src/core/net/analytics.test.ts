/*
 * Checks what the two ways of reporting an event hand on: the body that `uploadAppEvent` gives to
 * `formApi`, and the fields that `trackAnalyticsEvent` gives to the analytics service.
 */
import { expect, test, vi } from 'vitest'
import { analytics } from '@/platform/analytics'
import { environment } from '../startup/environment'
import { fetchBaseConfig } from '../startup/fetchBaseConfig'
import { trackAnalyticsEvent, uploadAppEvent } from './analytics'
import { formApi } from './api'

test('an event keeps what its page has told of it', () => {
  // The promise never settles, so nothing goes over the network and only the body handed over
  // counts.
  const post = vi.spyOn(formApi, 'postQuiet').mockReturnValue(new Promise(() => {}))
  uploadAppEvent({ eventId: 'poster_click', attributes: { poster: 3 } })
  expect(post.mock.lastCall?.[1]).toMatchObject({ eventId: 'poster_click', attributes: { poster: 3 } })
})

test('analytics stay off in a channel without them; elsewhere a map arrives as it was', async () => {
  vi.stubGlobal('fetch', async () => new Response('{"status":0,"result":{"isChannelReview":false}}'))
  environment.analyticsOff = true
  await fetchBaseConfig()
  expect(environment.analyticsOff).toBe(true)

  // Without this, `trackAnalyticsEvent` returns before it reaches the service.
  environment.analyticsStarted = true
  const event = vi.spyOn(analytics, 'event')
  trackAnalyticsEvent('Card_Click', { place: 2, about: { card: 'star' } })
  // Numbers pass unchanged, while an object becomes JSON text.
  expect(event).toHaveBeenCalledWith('Card_Click', { place: 2, about: '{"card":"star"}' })
})
