/*
 * Takes the child's name as the last answer before joining a class, and sends it with the school,
 * grade and class number kept in classMembership. Confirming demands a name, while the tap for
 * filling it in later calls join directly. The status in the reply then decides which page opens.
 */
import { useMemo } from 'react'
import { notices } from '@/core/notices'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { joinClass } from './classApi'
import { classMembership } from './classMembership'
import { AnswerField, WrittenAnswer } from './WrittenAnswer'

class StudentName extends WrittenAnswer {
  async confirm(): Promise<void> {
    // A name of spaces alone counts as empty and brings the toast instead of joining.
    if (this.text.trim()) await this.join()
    else notices.toast('请填写姓名')
  }

  /** Joins the class. The name can also be given later. */
  async join(): Promise<void> {
    // gradeNumber counts from 1, so '三年级' is sent as 3; a grade that isn't among the six names
    // would be sent as 0.
    const { schoolId, gradeNumber, classNumber } = classMembership
    const reply = await this.ask(
      joinClass({
        schoolId,
        grade: gradeNumber,
        clazzNum: Number(classNumber),
        realName: this.text.trim(),
      }),
    )
    // Without a result the status is undefined, so no page opens and the written name stays in its
    // field.
    const status = reply?.result?.classStatus
    if (status === 'INVITE_CLASSMATE') await pushRouteByName('/join_classes', 'success')
    if (status === 'CLASS_RIGHT_UNLOCK' || status === 'CLASS_LIST') await pushRouteByName('/class_rank')
  }
}

export default screen(StudentName, ({ state }) => {
  const input = useMemo(() => () => <AnswerField state={state} label="姓名" maxLength={20} />, [state])
  return (
    <LayoutScreen
      layout="userInfo"
      fit="fitHeight"
      texts={{ class: `${classMembership.grade}${classMembership.classNumber}班` }}
      pictures={{ img_avatar_mr: childFace() }}
      nodes={{ input }}
      taps={{
        btn_back: () => popCurrentPage(),
        classes: () => pushRouteByName('/grade_select'),
        confirm: state.confirm,
        稍后填写: state.join,
      }}
    />
  )
})
