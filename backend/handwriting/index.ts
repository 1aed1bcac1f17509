import { execFile } from 'node:child_process'
import { existsSync } from 'node:fs'
import { promisify } from 'node:util'
import { RestingThread } from '../RestingThread'
import { type Line, type ReadWord, wordsOn } from './wordsOn'

const folder = new URL('.', import.meta.url)
const reader = new RestingThread<{ photo: Uint8Array }, { lines: Line[] }>(new URL('reader.worker.ts', folder), 60_000)

let installing: Promise<unknown> | undefined

/** Installs the reading program with the first photo: it and its models are large, and few need them. */
function installed(): Promise<unknown> {
  if (existsSync(new URL('node_modules', folder))) return Promise.resolve()
  if (!installing) {
    console.info('Reading handwriting for the first time: installing the program for it (170 MB) …')
    installing = promisify(execFile)('npm', ['ci'], { cwd: folder }).finally(() => {
      installing = undefined
    })
  }
  return installing
}

/** The words on a photo in reading order, each with the corners of its place. Nothing of the photo is kept. */
export async function readHandwriting(photo: Uint8Array): Promise<ReadWord[]> {
  await installed()
  return wordsOn((await reader.ask({ photo })).lines)
}
