import { type GenericSchema, type InferOutput, safeParse } from 'valibot'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { parseJson } from '../net/parseJson'
import { appSubdirectory } from '../resources/appFolders'
import { AppState } from '../startup/AppState'

/**
 * Something about the signed-in child that must outlive a sudden end of the app: settings reach the disk only after some
 * seconds. Changes follow each other in the order in which they are asked for.
 */
export class ChildNote<Shape extends GenericSchema> {
  /** By path. Where the device has no room, it lasts as long as the app. */
  private readonly known = new Map<string, InferOutput<Shape> | undefined>()
  private turn: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly name: string,
    private readonly shape: Shape,
  ) {}

  read(): Promise<InferOutput<Shape> | undefined> {
    const path = this.path()
    return this.inTurn(() => this.find(path))
  }

  /** Nothing takes the note away. */
  change(by: (value: InferOutput<Shape> | undefined) => InferOutput<Shape> | undefined): Promise<void> {
    const path = this.path()
    return this.inTurn(async () => {
      const value = by(await this.find(path))
      this.known.set(path, value)
      const written = value === undefined ? files.remove(path) : files.write(path, new Blob([JSON.stringify(value)]))
      await written.catch(error => debugLog(`${path}: ${error}`))
    })
  }

  private async find(path: string): Promise<InferOutput<Shape> | undefined> {
    if (this.known.has(path)) return this.known.get(path)
    const written = safeParse(this.shape, parseJson((await (await files.find(path))?.text()) ?? ''))
    const value = written.success ? written.output : undefined
    this.known.set(path, value)
    return value
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = this.turn.then(work)
    this.turn = result.catch(() => {})
    return result
  }

  private path(): string {
    return `${appSubdirectory(`notes/${AppState.instance.userId}`)}/${this.name}.json`
  }
}
