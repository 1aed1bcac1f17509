import { vi } from 'vitest'

/** Lets a stage run without a browser: its fonts count as loaded, and its pictures as lost. */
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
