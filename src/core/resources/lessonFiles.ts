import { fileNameOf } from './appFolders'
import type { LessonCard, LessonDetail } from './lessonDetail'
import type { PreviewResourceRow } from './resourceTables'

/** The files of a lesson: those that the server lists, and the pictures of its cards. */
export function filesOfLesson({ resourceList, cardList }: LessonDetail, lessonId: number): PreviewResourceRow[] {
  const listed = (resourceList ?? []).map(row => ({ ...row, lessonId, keyId: keyOf(lessonId, row.fileName) }))
  const there = new Set(listed.map(row => fileNameOf(row.fileUrl)))
  const pictures = (cardList ?? []).flatMap(({ imageUri }) => {
    if (!imageUri?.trim() || there.has(fileNameOf(imageUri))) return []
    there.add(fileNameOf(imageUri))
    return { lessonId, keyId: keyOf(lessonId, imageUri), fileName: imageUri, fileUrl: imageUri }
  })
  return [...listed, ...pictures]
}

function keyOf(lessonId: number, fileName: string | null | undefined): string {
  return `${lessonId}_${fileName}`.replaceAll("'", '-')
}

function cardNamed(lesson: LessonDetail | undefined, name: string): LessonCard | undefined {
  const wanted = name.trim().toLowerCase()
  return lesson?.cardList?.find(card => card.name?.trim().toLowerCase() === wanted)
}

const endings = new Map([
  ['video', '.mp4'],
  ['pic', '.jpeg'],
  ['img', '.jpeg'],
  ['gif', '.gif'],
])

/**
 * The names under which a resource may lie, the likelier first. Lesson scripts name most things without an ending: the
 * kind of the element tells it, or the card of that name.
 */
export function fileNamesFor(resource: string, kind?: string, lesson?: LessonDetail): [string, string] {
  const name = resource.trim()
  if (kind === undefined) return [fileNameOf(name), fileNameOf(name)]
  const mayBeCard = !name.includes('.') && !endings.has(kind)
  const picture = mayBeCard ? cardNamed(lesson, name)?.imageUri : undefined
  if (picture) return [fileNameOf(picture), fileNameOf(name)]
  const ending = missingEnding(name, kind)
  return [fileNameOf(name.toLowerCase() + ending), fileNameOf(name + ending)]
}

function missingEnding(name: string, kind: string): string {
  if (!name.includes('.')) return endings.get(kind) ?? '.png'
  return kind === 'click_pic' ? '.png' : ''
}
