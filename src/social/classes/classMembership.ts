import { childState } from '@/core/user/childState'
import type { ClassStudent } from './classApi'

export const grades = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级'] as const

interface ClassRecord {
  schoolName: string
  grade: string
  /** The number of the class, such as "2班". */
  numStr: string
}

/** The child's class: first what the child has chosen, then what the server tells. */
class ClassMembership {
  schoolId = 0
  schoolName = ''
  grade = ''
  classNumber = ''
  students: readonly ClassStudent[] = []

  /** The number of the grade, from 1. */
  get gradeNumber(): number {
    const names: readonly string[] = grades
    return names.indexOf(this.grade) + 1
  }

  /** The title of the class: school, grade and number. */
  get classTitle(): string {
    return `${this.schoolName}${this.grade}${this.classNumber}班`
  }

  take({ schoolName, grade, numStr }: ClassRecord): void {
    this.schoolName = schoolName
    this.grade = grade
    this.classNumber = numStr.split('班')[0] ?? ''
  }
}
export const classMembership = childState(ClassMembership)
