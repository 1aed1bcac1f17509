import { array, boolean, type InferOutput, literal, number, object, optional, record, string, unknown } from 'valibot'
import { clock } from '@/platform/clock'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { splitPath } from '@/platform/splitPath'
import { AppState } from '../startup/AppState'
import { ChildNote } from '../user/ChildNote'
import { folderOfChild, notesOfChild } from '../user/childFolder'
import { UserAccount } from '../user/UserAccount'
import { type ApiClient, newId } from './ApiClient'
import { ApiError, type ApiErrorKind } from './ApiError'
import { api, formApi } from './api'
import { learntSoFar } from './learntSoFar'
import { retry } from './retry'

const deed = object({
  id: string(),
  /** The method; missing for a POST. */
  method: optional(literal('PUT')),
  path: string(),
  body: record(string(), unknown()),
  json: optional(boolean()),
  /** A file that is sent along, where it is still on the device. */
  file: optional(object({ field: string(), path: string() })),
  /** The save point that this deed settles, by the time at which it was noted. */
  ends: optional(number()),
  /** The name of a deed that still grows: the next one noted under this name takes its place. */
  draft: optional(string()),
  /** True where the deed is sent again after a refusal, for some days: what was learnt must count. */
  insists: optional(boolean()),
})
type Deed = InferOutput<typeof deed>
const deeds = array(deed)

export type NewDeed = Omit<Deed, 'id'>

/** The server's answer to a deed; empty where the server can't be reached now. */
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
  /** The ids of deeds that are being sent for the first time. */
  private readonly fresh = new Set<string>()
  /** Called with the answer to a deed, by the deed's id. */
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

  /**
   * Notes a deed that still grows. `keep` sends it under the same name; where the app ends before that, the next start
   * does.
   */
  draft(draft: string, deed: NewDeed): Promise<void> {
    this.drafts.add(draft)
    return this.note.change((all = []) => [
      ...all.filter(other => other.draft !== draft),
      { ...deed, draft, id: newId() },
    ])
  }

  /**
   * Notes the deed on the device and sends it. Gives the function that waits for the answer to this deed. `hear` is
   * called for each answer while the app runs, however late it comes.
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
    // A deed without a file is noted at once, so that a `sendAgain` which begins now takes it along.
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
   * Takes over the deeds of another child who turns out to be this one. False while a file of them still lies in the
   * other's folders, as a full device has no room for a copy.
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

  /** The deeds that the server hasn't heard of yet. */
  async waiting(): Promise<Deed[]> {
    return (await this.note.read()) ?? []
  }

  /** The save points that the waiting deeds settle. */
  async ended(): Promise<number[]> {
    const deeds = await this.waiting()
    return deeds.map(({ ends }) => ends).filter(ends => ends !== undefined)
  }

  /** True where a deed for this path still waits. */
  async holds(path: string): Promise<boolean> {
    return (await this.waiting()).some(deed => deed.path === path)
  }

  /** Sends all deeds that wait. True where one of them has arrived, now or in the round that was under way. */
  async sendAgain(): Promise<boolean> {
    const before = this.underWay ? this.turn : undefined
    const sent = this.turn.then(() => this.sendAll())
    this.turn = sent.catch(() => false)
    this.underWay++
    try {
      if (await sent) return true
      return (await before) === true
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
        // A deed that the server can't take now doesn't hold up the others.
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
    if (!file) return
    const { folder } = splitPath(file.path)
    if (folder.endsWith(id)) await files.remove(folder).catch(error => debugLog(`${folder}: ${error}`))
  }

  /** The server's answer, or why there is none. */
  private async attempt({ id, method, path, json, ...content }: Deed, child: number): Promise<ApiErrorKind | Answer> {
    try {
      // A deed on which the server has failed before isn't retried here, so that the next ones needn't wait.
      const canHelp = (error: unknown) =>
        network.online &&
        error instanceof ApiError &&
        !error.loginEnded &&
        error.kind !== 'refused' &&
        (this.fresh.has(id) || unreached.includes(error.kind))
      const body = await bodyOf(content)
      const options = { json, id, child, changes: learntSoFar }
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

/** True where a refused deed is still sent again. Its id begins with the time at which it was made. */
const insists = ({ insists, id }: Deed) => insists === true && clock.now() - Number.parseInt(id, 36) < longestInsistedMs

/** Copies the file to the child's notes: the next picture may take its place, and a sign-out removes all others. */
async function withOwnFile(deed: Deed, child: number): Promise<Deed> {
  const { id, file } = deed
  const keptFile = file && (await files.find(file.path))
  if (!keptFile) return deed
  const path = `${notesOfChild(child)}/${id}/${keptFile.name}`
  try {
    await files.write(path, keptFile)
    return { ...deed, file: { ...file, path } }
  } catch (error) {
    debugLog(`${path}: ${error}`)
    return deed
  }
}

async function bodyOf({ body, file }: Pick<Deed, 'body' | 'file'>): Promise<Deed['body'] | FormData> {
  const keptFile = file && (await files.find(file.path))
  if (!keptFile) return body
  const form = new FormData()
  for (const [name, value] of Object.entries(body)) if (value != null) form.append(name, `${value}`)
  form.append(file.field, keptFile, keptFile.name)
  return form
}

/** The deeds for `api`. */
export const outbox = new Outbox(api, 'mainDeeds')
/** The deeds for `formApi`. */
export const formOutbox = new Outbox(formApi, 'deeds')

/** Sends all waiting deeds of both services. True where one of them has arrived. */
export async function sendDeedsAgain(): Promise<boolean> {
  const arrived = await Promise.all([outbox.sendAgain(), formOutbox.sendAgain()])
  return arrived.includes(true)
}
