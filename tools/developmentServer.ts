import { readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const note = join(root, '.cache/development-server')

/** Notes where `npm run dev` can be found. */
export async function noteDevelopmentServer(address: string): Promise<void> {
  await writeFile(note, address)
}

/** The address of the one that serves these sources, if it still runs. */
export async function findDevelopmentServer(): Promise<string | undefined> {
  const address = process.env.PORT
    ? `http://localhost:${process.env.PORT}/`
    : await readFile(note, 'utf8').catch(() => '')
  // It gives files of its own folder only: on the same port, another copy's server may run by now.
  const answer = address ? await fetch(`${address}@fs${root}/package.json`).catch(() => undefined) : undefined
  return answer?.ok ? address : undefined
}
