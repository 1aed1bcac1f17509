/*
 * Offers the grades to choose from, one tap for each.
 */
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { byName, LayoutScreen } from '@/layout'
import { classMembership, grades } from './classMembership'

/**
 * The grade is stored before the next page opens, because that page shows it from classMembership.
 */
function choose(grade: string): Promise<unknown> {
  classMembership.grade = grade
  return pushRouteByName('/classes_select')
}

export default function GradeSelectScreen() {
  return (
    <LayoutScreen
      layout="gradeSelect"
      fit="fitHeight"
      taps={{ btn_back: () => popCurrentPage(), ...byName(grades, grade => [grade, () => choose(grade)]) }}
    />
  )
}
