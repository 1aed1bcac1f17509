import { createHash } from 'node:crypto'
import { existsSync, mkdirSync } from 'node:fs'
import { readdir, rename, rm, stat, writeFile } from 'node:fs/promises'
import { extname, join } from 'node:path'

/** How a file is made. `from` has all that goes into it: the same text gives the same file. */
export interface Recipe {
  from: string
  /** `isAhead` is true where nobody waits for the file yet, so that slow work can give way to other work. */
  make(isAhead?: boolean): Promise<Buffer | string>
  /** The path of the file that will soon be asked for after this one. */
  next?: string
}

const mostFiles = 20_000

/**
 * Makes files when they are first asked for, and keeps them. A changed drawing or text changes the recipe, and so the
 * file's name.
 */
export class Shelf {
  private readonly making = new Map<string, Promise<string>>()
  private made = 0

  constructor(readonly folder: string) {
    mkdirSync(folder, { recursive: true })
    void this.makeRoom()
  }

  /** The name of the file in the folder; `path` only gives its extension. */
  async file(path: string, recipe: Recipe, isAhead = false): Promise<string> {
    const kind = extname(path)
    const name = `${createHash('sha1').update(`${kind}\n${recipe.from}`).digest('hex')}${kind}`
    if (existsSync(join(this.folder, name))) return name
    const making = this.making.get(name) ?? this.make(name, recipe, isAhead).finally(() => this.making.delete(name))
    this.making.set(name, making)
    return making
  }

  private async make(name: string, { make }: Recipe, isAhead: boolean): Promise<string> {
    const path = join(this.folder, name)
    // The process number is for several servers that share the folder.
    const written = `${path}.${process.pid}`
    await writeFile(written, await make(isAhead))
    await rename(written, path)
    this.made++
    if (this.made % 1000 === 0) void this.makeRoom()
    return name
  }

  private async makeRoom(): Promise<void> {
    const names = await readdir(this.folder)
    if (names.length <= mostFiles) return
    const files = await Promise.all(
      names.map(async name => ({
        name,
        madeAt: (await stat(join(this.folder, name)).catch(() => undefined))?.mtimeMs ?? 0,
      })),
    )
    const oldest = files.sort((one, other) => one.madeAt - other.madeAt).slice(0, names.length - mostFiles / 2)
    await Promise.all(oldest.map(({ name }) => rm(join(this.folder, name), { force: true })))
  }
}
