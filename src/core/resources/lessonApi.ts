import { parse } from 'valibot'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { network } from '@/platform/network'
import { appSettings } from '@/platform/settings'
import type { ApiError } from '../net/ApiError'
import { api } from '../net/api'
import { outbox } from '../net/Outbox'
import { childFolder } from '../user/childFolder'
import { type LessonDetail, lessonDetail } from './lessonDetail'

/** Asks the server for a lesson; without a connection, gives the lesson as it was last prepared. */
export async function findLesson(lessonId: number, loading: boolean): Promise<LessonDetail | undefined> {
  if (!network.online) return rememberedLesson(lessonId)
  try {
    return (await fetchLessonResourceList(lessonId, readLessonVersion(lessonId), loading)) ?? rememberedLesson(lessonId)
  } catch (error) {
    logFailure(error)
    return rememberedLesson(lessonId)
  }
}

async function fetchLessonResourceList(lessonId: number, localVersion: number, loading: boolean) {
  const parameters = { lessonId: `${lessonId}`, localVersion: `${localVersion}` }
  // A lesson that was whole on this device opens at once.
  const onError = (error: ApiError) => localVersion >= 0 && error.isOutOfReach
  const options = { result: lessonDetail, loading, onError, cache: 'never' } as const
  return (await api.get('/v1/lesson/resourceList', parameters, options))?.result
}

/** The version of a lesson on this device; -1 for one that was never complete here. */
function readLessonVersion(lessonId: number): number {
  return appSettings.getNumber(`lesson_version_${lessonId}`) ?? -1
}

export function saveLessonVersion(version: number, lessonId: number): void {
  appSettings.set(`lesson_version_${lessonId}`, version)
}

export function rememberLesson(lesson: LessonDetail, lessonId: number): void {
  const content = new Blob([JSON.stringify(lesson)])
  files.write(rememberedPath(lessonId), content).catch(logFailure)
}

/** The lessons of which the child has played a part that the server hasn't heard of yet. */
export async function unsentLessons(): Promise<LessonDetail[]> {
  const parts = (await outbox.waiting()).filter(({ path }) => path === '/v1/stuLesson2/completeAndQuiz')
  const ids = new Set(parts.map(({ body }) => Number(body.lessonId)))
  const lessons = await Promise.all([...ids].map(id => rememberedLesson(id).catch(logFailure)))
  return lessons.filter(lesson => lesson !== undefined)
}

async function rememberedLesson(lessonId: number): Promise<LessonDetail | undefined> {
  const remembered = await files.find(rememberedPath(lessonId))
  return remembered && parse(lessonDetail, JSON.parse(await remembered.text()))
}

/** The path of a stored lesson. It has the child's progress in it, so each child has its own. */
function rememberedPath(lessonId: number): string {
  return childFolder(`Lessons/${lessonId}.json`)
}
