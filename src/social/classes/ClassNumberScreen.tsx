/*
 * Asks for the number of the class, keeps it in classMembership beside the school and grade chosen
 * there, and goes on to the choice of a name.
 */
import { useMemo } from 'react'
import { notices } from '@/core/notices'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { classMembership } from './classMembership'
import { AnswerField, WrittenAnswer } from './WrittenAnswer'

class ClassNumber extends WrittenAnswer {
  /**
   * Drops all but digits before the text is kept, so "3班" becomes "3", whatever keyboard was used.
   */
  override type(text: string): void {
    super.type(text.replaceAll(/\D/g, ''))
  }

  async goOn(): Promise<void> {
    const number = Number(this.text)
    // Empty text gives 0, so it is refused just like "0" or "00".
    if (!number) {
      notices.toast('请填写班级')
      return
    }
    // Written from the number and not the text, so "03" is kept as "3".
    classMembership.classNumber = `${number}`
    await pushRouteByName('/username_select')
  }
}

export default screen(ClassNumber, ({ state }) => {
  const input = useMemo(
    () => () => <AnswerField state={state} label="班级" placeholder="输入真实编号" inputMode="numeric" maxLength={2} />,
    [state],
  )
  return (
    <LayoutScreen
      layout="classesSelect"
      fit="fitHeight"
      texts={{ school: classMembership.schoolName, classes: classMembership.grade }}
      nodes={{ input }}
      taps={{
        btn_back: () => popCurrentPage(),
        title: () => pushRouteByName('/school_name'),
        confirm: state.goOn,
      }}
    />
  )
})
