import { type GenericSchema, type InferOutput, safeParse } from 'valibot'
import { files } from '@/platform/files'
import { inTurn } from '@/platform/inTurn'
import { debugLog } from '@/platform/log'
import { parseJson } from '../net/parseJson'
import { notesOfChild } from './childFolder'
import { UserAccount } from './UserAccount'

/**
 * Something about the signed-in child that must outlive a sudden end of the app: settings reach the disk only after some
 * seconds. Changes follow each other in the order in which they are asked for, also those of another window.
 */
export class ChildNote<Shape extends GenericSchema> {
  /** The notes that the device had no room for, by path: they last as long as the app runs. */
  private readonly unwritten = new Map<string, InferOutput<Shape> | undefined>()

  constructor(
    private readonly name: string,
    private readonly shape: Shape,
  ) {}

  /** The note of the child that is signed in, or was until now, unless another one is named. */
  read(child?: number): Promise<InferOutput<Shape> | undefined> {
    const path = this.path(child)
    return inTurn(path, () => this.find(path))
  }

  /** Changes the note, and stores it before the promise resolves. */
  change(by: (value: InferOutput<Shape> | undefined) => InferOutput<Shape> | undefined, child?: number): Promise<void> {
    const path = this.path(child)
    return inTurn(path, async () => {
      const value = by(await this.find(path))
      this.unwritten.set(path, value)
      try {
        await (value === undefined ? files.remove(path) : files.write(path, new Blob([JSON.stringify(value)])))
        this.unwritten.delete(path)
      } catch (error) {
        debugLog(`${path}: ${error}`)
      }
    })
  }

  private async find(path: string): Promise<InferOutput<Shape> | undefined> {
    if (this.unwritten.has(path)) return this.unwritten.get(path)
    const written = safeParse(this.shape, parseJson((await (await files.find(path))?.text()) ?? ''))
    return written.success ? written.output : undefined
  }

  private path(child = UserAccount.instance.latestId): string {
    return `${notesOfChild(child)}/${this.name}.json`
  }
}
