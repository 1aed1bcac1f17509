import { type InferInput, parse } from 'valibot'
import { teachPageArguments } from '@/core/routes/routeArguments'
import { type Lesson, lessonFrom } from '../Lesson'

/** A lesson as the page gets it, for tests that play one. */
export const lessonOf = (given: InferInput<typeof teachPageArguments>): Lesson =>
  lessonFrom(parse(teachPageArguments, { courseID: 1, ...given }))
