import { object, string } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const courseConfig = object({
  newVocab: listOf(string()),
  sentencePatterns: listOf(string()),
})

/** All that a course teaches. "courserId" is the server's own spelling. */
export const fetchCourseConfig = (courserId: number) =>
  formApi.get('/v1/course/getCourseConfig', { courserId }, { result: courseConfig, ...inBackground })
