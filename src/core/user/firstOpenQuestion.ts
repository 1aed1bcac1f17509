import type { PageLocation } from '../routes/mainRoutes'
import type { StudentInfo } from './UserInfo'

/** The questions to a new child, in their order, and where the answers are kept. What it learns for is kept nowhere. */
const questions = [
  ['/Sex_stage', 'sex'],
  ['/Name_stage', 'name'],
  ['/birthday_stage', 'birthday'],
  ['/Age_stage', 'ageRange'],
  ['/Englevel_stage', 'engLevel'],
] as const

/** The question with which an interrupted child goes on. */
export function firstOpenQuestion(student: StudentInfo): PageLocation {
  return questions.find(([, answer]) => !student[answer])?.[0] ?? '/Purpose_stage'
}
