import { fallback, type InferOutput, number, object, string } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import type { RequestOptions } from '@/core/net/ApiClient'
import { readReply } from '@/core/net/ApiReply'
import { api } from '@/core/net/api'
import { fetchContent, MissingFileError } from '@/core/net/fetchContent'
import { numberOrZero, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { parseJson } from '@/core/net/parseJson'
import { retry } from '@/core/net/retry'
import { appSubdirectory } from '@/core/resources/appFolders'
import { addressOnHost } from '@/core/startup/serverConfig'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { network } from '@/platform/network'

const film = object({
  id: number(),
  title: textOrEmpty,
  videoUri: string(),
  coverImageUri: textOrEmpty,
  progress: numberOrZero,
})
export type FilmItem = InferOutput<typeof film>

/** A list of films; empty where a server has none, or none of this kind. */
const films = fallback(object({ content: listOf(film) }), { content: [] })

const mostFilms = 100
export const fetchStudyVideoPage = (options: RequestOptions = {}) =>
  api.get('/v1/StuVideo/page', { page: 0, size: mostFilms }, { ...options, result: films })

const loopVideo = object({
  startDate: numberOrZero,
  endDate: numberOrZero,
  sumTime: numberOrZero,
  /** The beginning of the films' addresses. */
  baseUri: textOrEmpty,
  videoList: listOf(object({ videoUri: string(), duration: numberOrZero })),
})
export type LoopVideo = InferOutput<typeof loopVideo>

/** The film of the programme with this index, in the list of films: only that has titles and covers. */
export function filmOnAir(films: readonly FilmItem[], { baseUri, videoList }: LoopVideo, index: number) {
  const address = baseUri + videoList[index]?.videoUri
  return films.find(({ videoUri }) => addressOnHost(videoUri) === address)
}

const programmeFile = `${appSubdirectory('books')}/loopVideo`
const timeoutMs = 15_000

/** Fetches the television's programme; where that fails, the one that came last serves. */
export async function fetchLoopVideoSchedule() {
  const text = await downloadProgramme().catch(async () => (await files.find(programmeFile))?.text())
  const reply = readReply(parseJson(text ?? ''), loopVideo)
  return typeof reply === 'object' ? reply : undefined
}

async function downloadProgramme(): Promise<string> {
  const signal = AbortSignal.timeout(timeoutMs)
  const content = await retry(
    () => fetchContent(buildSettings.programmeAddress, { cache: 'no-store', signal }),
    error => network.online && !signal.aborted && !(error instanceof MissingFileError),
  )
  files.write(programmeFile, new Blob([content])).catch(logFailure)
  return new TextDecoder().decode(content)
}
