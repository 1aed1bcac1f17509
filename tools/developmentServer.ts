import { readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const note = join(root, '.cache/development-server')

/** Notes the address of `npm run dev` for other tools. */
export async function noteDevelopmentServer(address: string): Promise<void> {
  await writeFile(note, address)
}

/** The address of the development server for these sources, if it is running. */
export async function findDevelopmentServer(): Promise<string | undefined> {
  const address = process.env.PORT
    ? `http://localhost:${process.env.PORT}/`
    : await readFile(note, 'utf8').catch(() => '')
  // A server only gives files of its own folder: another copy's server may run on this port by now.
  const answer = address ? await fetch(`${address}@fs${root}/package.json`).catch(() => undefined) : undefined
  return answer?.ok ? address : undefined
}
