import { ResourceCache } from '@/core/resources/ResourceCache'
import { addressOnHost } from '@/core/startup/serverConfig'
import { type CourseItem, lessonIdOf } from '@/core/study/courseItem'

type CourseRecord = Pick<CourseItem, 'level' | 'courseNumber' | 'lessonId' | 'courseId'>

/**
 * Loads the facts about a course. The files of the older lessons are named by unit and number, with three lessons to a
 * unit.
 */
export async function loadCourseConfig(course: CourseRecord, older = false): Promise<unknown> {
  const address = `courses/configs/${older ? olderPlace(course) : `${course.level}/${course.courseNumber}`}.json`
  const config = await ResourceCache.instance.findJson(address)
  if (config === undefined) throw new Error(`Failed to load config from ${addressOnHost(address)}`)
  return config
}

function olderPlace(course: CourseRecord): string {
  const index = lessonIdOf(course) - 1
  return `kiv/${Math.floor(index / 3) + 1}.${(index % 3) + 1}`
}
