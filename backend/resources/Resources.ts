import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { recipeFor } from './recipes'
import { Shelf } from './Shelf'

interface FileFacts {
  /** MD5 of the content, in hexadecimal. */
  hash: string
  size: number
}

/** The files of the resource hosts: pictures, voices and texts of the courses and books. */
export class Resources {
  private readonly shelf: Shelf
  private readonly facts = new Map<string, FileFacts>()

  /** Nothing is made ahead before `preparing` is over. */
  constructor(
    readonly folder: string,
    private preparing: Promise<void> = Promise.resolve(),
  ) {
    this.shelf = new Shelf(folder)
  }

  /** The name of the file in `folder`, or nothing where no file belongs to the path. */
  async find(path: string, isAhead = false): Promise<string | undefined> {
    const recipe = recipeFor(path)
    const name = recipe && (await this.shelf.file(path, recipe, isAhead))
    // The next file is made in the background, as nobody waits for it yet.
    if (recipe?.next && !isAhead) void this.prepare([recipe.next]).catch(() => {})
    return name
  }

  /** Makes files before anybody asks for them, one after the other, so that a request waits for one of them at most. */
  prepare(paths: readonly string[]): Promise<void> {
    const prepared = this.preparing.then(async () => {
      for (const path of paths) await this.find(path, true)
    })
    this.preparing = prepared.catch(() => {})
    return prepared
  }

  /** The parsed content of a JSON file. */
  async read(path: string): Promise<unknown> {
    const name = await this.find(path)
    return name && JSON.parse(await readFile(join(this.folder, name), 'utf8'))
  }

  async factsOf(path: string): Promise<FileFacts> {
    const name = await this.find(path)
    if (!name) throw new Error(`there is no resource "${path}"`)
    const known = this.facts.get(name)
    if (known) return known
    const content = await readFile(join(this.folder, name))
    const facts = { hash: createHash('md5').update(content).digest('hex'), size: content.length }
    this.facts.set(name, facts)
    return facts
  }
}
