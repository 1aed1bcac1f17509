import { array, boolean, type InferOutput, literal, number, object, optional, record, string, unknown } from 'valibot'
import { clock } from '@/platform/clock'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { AppState } from '../startup/AppState'
import { ChildNote } from '../user/ChildNote'
import { folderOfChild, notesOfChild } from '../user/childFolder'
import { UserAccount } from '../user/UserAccount'
import { type ApiClient, newId } from './ApiClient'
import { ApiError, type ApiErrorKind } from './ApiError'
import { api, formApi } from './api'
import { retry } from './retry'

const deed = object({
  id: string(),
  /** POST without it. */
  method: optional(literal('PUT')),
  path: string(),
  body: record(string(), unknown()),
  json: optional(boolean()),
  /** Goes along where it is still on the device. */
  file: optional(object({ field: string(), path: string() })),
  /** When the place was noted where the child would go on: with this deed it is over. */
  ends: optional(number()),
  /** The child is still at it: what is noted under this name next takes its place. */
  draft: optional(string()),
  /** What was learnt counts: a server that says no is told again, for some days. */
  insists: optional(boolean()),
})
type Deed = InferOutput<typeof deed>
const deeds = array(deed)

export type NewDeed = Omit<Deed, 'id'>

/** Empty where the server can't be reached now. */
export interface Answer {
  result?: unknown
  /** The code with which the server says no. */
  refusal?: string
}

const unreached: readonly ApiErrorKind[] = ['connectionError', 'receiveTimeout', 'otherChild']
const longestInsistedMs = 7 * 24 * 3600 * 1000

/**
 * Tells a service what a child has done, once and in order, whatever happens meanwhile: each deed is noted on the device
 * before it is sent, and stays there until the server has answered.
 */
export class Outbox {
  private readonly note: ChildNote<typeof deeds>
  /** Those that are being told for the first time. */
  private readonly fresh = new Set<string>()
  /** Whoever wants to know what comes of a deed, by its id. */
  private readonly listeners = new Map<string, (answer: Answer) => void>()
  private readonly drafts = new Set<string>()
  private turn: Promise<boolean> = Promise.resolve(false)
  private underWay = 0

  constructor(
    private readonly service: ApiClient,
    name: string,
  ) {
    this.note = new ChildNote(name, deeds)
  }

  /** Notes what still grows. `keep` tells it under the same name, or the next start where the app ends before that. */
  draft(draft: string, deed: NewDeed): Promise<void> {
    this.drafts.add(draft)
    return this.note.change((all = []) => [
      ...all.filter(other => other.draft !== draft),
      { ...deed, draft, id: newId() },
    ])
  }

  /**
   * From now on nothing takes it away. Gives the function that waits for its answer, and for no other deed's. `hear` is called
   * for each answer while the app runs, however late it comes.
   */
  async keep({ draft, ...given }: NewDeed, hear?: (answer: Answer) => void): Promise<() => Promise<Answer>> {
    const child = UserAccount.instance.latestId
    const deed = { ...given, id: newId() }
    const answered = new Promise<Answer>(resolve => {
      this.listeners.set(deed.id, answer => {
        resolve(answer)
        hear?.(answer)
      })
    })
    this.fresh.add(deed.id)
    // Without a file it is noted at once: whoever sends what waits sends this as well.
    const whole = deed.file ? await withOwnFile(deed, child) : deed
    await this.note.change((all = []) => [...all.filter(other => !draft || other.draft !== draft), whole], child)
    const tried = this.sendAgain().then(() => {
      this.fresh.delete(deed.id)
      return {}
    })
    const answer = Promise.race([answered, tried])
    return () => answer
  }

  /**
   * What another child has done, who turns out to be this one. False while something of it that waits lies among the other's
   * files, as a full device has no room for a copy.
   */
  async takeFrom(child: number): Promise<boolean> {
    const noted = (await this.note.read(child)) ?? []
    const theirs = await Promise.all(noted.map(deed => withOwnFile(deed, UserAccount.instance.latestId)))
    const isTheirs = ({ id }: Deed) => theirs.some(deed => deed.id === id)
    if (theirs.length) {
      await this.note.change((own = []) => [...theirs, ...own.filter(deed => !isTheirs(deed))])
      await this.note.change(() => undefined, child)
    }
    const folders = [notesOfChild(child), folderOfChild(child)]
    const isLeft = ({ file }: Deed) => folders.some(folder => file?.path.startsWith(`${folder}/`))
    return !(await this.note.read())?.some(isLeft)
  }

  /** What the server hasn't heard yet. */
  async waiting(): Promise<Deed[]> {
    return (await this.note.read()) ?? []
  }

  /** The places that are over with it. */
  async ended(): Promise<number[]> {
    return (await this.waiting()).flatMap(({ ends }) => ends ?? [])
  }

  /** Whether the server hasn't heard yet of such a deed. */
  async holds(path: string): Promise<boolean> {
    return (await this.waiting()).some(deed => deed.path === path)
  }

  /** True where something has arrived that had waited, or was on its way already. */
  async sendAgain(): Promise<boolean> {
    const before = this.underWay ? this.turn : undefined
    const sent = this.turn.then(() => this.sendAll())
    this.turn = sent.catch(() => false)
    this.underWay++
    try {
      return (await sent) || (await before) === true
    } finally {
      this.underWay--
    }
  }

  private async sendAll(): Promise<boolean> {
    let arrived = false
    const child = AppState.instance.userId
    const noted = (await this.note.read(child)) ?? []
    for (const deed of noted.filter(({ draft = '' }) => !this.drafts.has(draft))) {
      const answer = await this.attempt(deed, child)
      if (typeof answer === 'string') {
        if (unreached.includes(answer)) break
        // What this server can't take now doesn't hold up the rest.
        continue
      }
      const isRefused = answer.refusal !== undefined
      const hear = this.listeners.get(deed.id)
      if (!isRefused || !insists(deed)) await this.forget(deed, child)
      arrived ||= !isRefused
      hear?.(answer)
    }
    return arrived
  }

  private async forget({ id, file }: Deed, child: number): Promise<void> {
    this.listeners.delete(id)
    await this.note.change(deeds => {
      const left = deeds?.filter(other => other.id !== id)
      return left?.length ? left : undefined
    }, child)
    const folder = file?.path.replace(/\/[^/]*$/, '')
    if (folder?.endsWith(id)) await files.remove(folder).catch(error => debugLog(`${folder}: ${error}`))
  }

  /** Why there is no answer, or what it is. */
  private async attempt({ id, method, path, json, ...content }: Deed, child: number): Promise<ApiErrorKind | Answer> {
    try {
      // What the server has stumbled over before must not keep the next deeds waiting.
      const canHelp = (error: unknown) =>
        network.online &&
        error instanceof ApiError &&
        !error.loginEnded &&
        error.kind !== 'refused' &&
        (this.fresh.has(id) || unreached.includes(error.kind))
      const body = await bodyOf(content)
      const options = { json, id, child }
      const tell = () =>
        method ? this.service.putQuiet(path, body, options) : this.service.postQuiet(path, body, options)
      const { result } = await retry(tell, canHelp)
      return { result }
    } catch (error) {
      if (!(error instanceof ApiError)) throw error
      if (error.kind === 'refused') return { refusal: error.code }
      return error.loginEnded ? 'otherChild' : error.kind
    }
  }
}

/** Its id begins with when it was done. */
const insists = ({ insists, id }: Deed) => insists === true && clock.now() - Number.parseInt(id, 36) < longestInsistedMs

/** The next picture may take the place of this one, and whoever signs out leaves none: what goes along lies with the notes. */
async function withOwnFile(deed: Deed, child: number): Promise<Deed> {
  const { id, file } = deed
  const found = file && (await files.find(file.path))
  if (!found) return deed
  const path = `${notesOfChild(child)}/${id}/${found.name}`
  try {
    await files.write(path, found)
    return { ...deed, file: { ...file, path } }
  } catch (error) {
    debugLog(`${path}: ${error}`)
    return deed
  }
}

async function bodyOf({ body, file }: Pick<Deed, 'body' | 'file'>): Promise<Deed['body'] | FormData> {
  const found = file && (await files.find(file.path))
  if (!found) return body
  const form = new FormData()
  for (const [name, value] of Object.entries(body)) if (value != null) form.append(name, `${value}`)
  form.append(file.field, found, found.name)
  return form
}

/** For `api`. */
export const outbox = new Outbox(api, 'mainDeeds')
/** For `formApi`. */
export const formOutbox = new Outbox(formApi, 'deeds')

/** True where something has arrived that had waited. */
export async function sendDeedsAgain(): Promise<boolean> {
  const arrived = await Promise.all([outbox.sendAgain(), formOutbox.sendAgain()])
  return arrived.includes(true)
}
