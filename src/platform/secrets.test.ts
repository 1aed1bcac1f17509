/*
 * Drives the store for secrets against a fake IndexedDB whose first opening fails, and counts the
 * databases that were opened.
 */
import { expect, test, vi } from 'vitest'
import { secrets } from './secrets'

test('a store for secrets that fails to open, or that the browser closes, is opened again', async () => {
  const databases: { transaction: unknown; onclose?: () => void }[] = []
  const soon = (request: object, event: string) => {
    // The event waits for a microtask, since the caller sets its handlers only after it has the
    // request.
    queueMicrotask(() => Reflect.get(request, event)())
    return request
  }
  const transaction = () => soon({ objectStore: () => ({ delete() {} }) }, 'oncomplete')
  let failures = 1
  vi.stubGlobal('indexedDB', {
    open() {
      if (failures-- > 0) return soon({ error: new Error('busy') }, 'onerror')
      const result = { transaction }
      databases.push(result)
      return soon({ result }, 'onsuccess')
    },
  })
  await secrets.remove('token')
  await secrets.remove('token')
  expect(databases).toHaveLength(1)
  // Closing must drop the remembered database, or the count would stay 1.
  databases[0]?.onclose?.()
  await secrets.remove('token')
  expect(databases).toHaveLength(2)
})
