import { vi } from 'vitest'

/** A lesson's stage without a browser: its letters have come, and its pictures are lost. */
export function drawNothing(): void {
  vi.stubGlobal(
    'OffscreenCanvas',
    class {
      getContext() {}
    },
  )
  vi.stubGlobal('document', { fonts: { check: () => true, load: async () => [] } })
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }))
}
