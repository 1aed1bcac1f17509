/*
 * Passes the start options and each event to `noteAsked`, an event under its own name.
 */
import { noteAsked } from './outside'

interface Analytics {
  start(options: { androidKey: string; iosKey: string; channel: string }): void
  event(name: string, fields: Record<string, unknown>): void
}

export const analytics: Analytics = {
  start: options => noteAsked('analytics', 'start', options),
  event: (name, fields) => noteAsked('analytics', name, fields),
}
