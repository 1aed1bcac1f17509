import { mkdtempSync, rmSync } from 'node:fs'
import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type BackendOptions, createBackend } from '../backend'

/** Starts a backend for one test, which knows no child yet. A given `stateFolder` is kept after the test. */
export async function startBackend({ stateFolder, ...options }: Partial<BackendOptions> = {}) {
  const folder = stateFolder ?? mkdtempSync(join(tmpdir(), 'backend-'))
  const backend = createBackend({ log: () => {}, backstage: true, ...options, stateFolder: folder })
  const server = await new Promise<Server>(resolve => {
    const started = backend.listen(0, () => resolve(started))
  })
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    stop() {
      server.close()
      if (!stateFolder) rmSync(folder, { recursive: true })
    },
  }
}
