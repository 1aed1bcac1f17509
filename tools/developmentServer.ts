import { readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const note = join(root, '.cache/development-server')

/** Notes the address of `npm run dev` for other tools. */
export async function noteDevelopmentServer(address: string): Promise<void> {
  await writeFile(note, address)
}

/** The development server for these sources: the one that is running, or else a new one on a free port. */
export async function reachDevelopmentServer(): Promise<{ address: string; close(): Promise<void> }> {
  const address = process.env.PORT
    ? `http://localhost:${process.env.PORT}/`
    : await readFile(note, 'utf8').catch(() => '')
  // A server only gives files of its own folder: another copy's server may run on this port by now.
  const answer = address ? await fetch(`${address}@fs${root}/package.json`).catch(() => undefined) : undefined
  if (answer?.ok) return { address, close: async () => {} }
  // The import alone takes a second, and isn't always needed.
  const { serve } = await import('./serve')
  return serve({ port: 0, developing: true })
}
