import { formOutbox } from '../net/Outbox'

/** How many steps of each course are behind the child by what the server hasn't heard yet. */
export async function unsentSteps(): Promise<Map<unknown, number>> {
  const steps = new Map<unknown, number>()
  for (const { path, body } of await formOutbox.waiting())
    steps.set(body.courseId, Math.max(stepReached(path, body.courseStatus), steps.get(body.courseId) ?? 0))
  return steps
}

/** The step that a request reports: 1 for the task, 2 for the lesson, 3 for what came of it. */
function stepReached(path: string, status: unknown): number {
  if (path === '/v1/userCourse/settleCourseV2') return 2
  if (path !== '/v1/userCourse/updateCourseStatus') return 0
  return status === 'REVIEW_DONE' ? 3 : 1
}
