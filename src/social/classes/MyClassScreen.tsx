/*
 * Draws a small class as a row of five places, filled from classMembership.students in their
 * order, with the invitation or the welcome over it as MyClass.panel says. The panels are closed
 * by setting it back to "wait", not by a change of route.
 */
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { ClassTitle } from './ClassTitle'
import { classMembership } from './classMembership'
import { MyClass } from './MyClass'
import { returnToUnitPage } from './returnToUnitPage'

/**
 * With three students, members 0 to 2 and the free places 3 and 4 are shown; a sixth student would
 * have no place here.
 */
const indexes = [0, 1, 2, 3, 4] as const
/**
 * Place 0 has no plus; the others invite only while they are free.
 */
const invited = [1, 2, 3, 4] as const
/**
 * Each shows once the place after it is filled too: three students give 0 and 1.
 */
const between = [0, 1, 2, 3] as const

export default screen(MyClass, ({ state }) => {
  const { panel, inviter, show, shareClassInvitation, leave } = state
  const { students, classTitle } = classMembership
  return (
    <>
      <LayoutScreen
        layout="joinClasses"
        fit="fitHeight"
        texts={{
          ...byName(indexes, index => [`nick${index}`, students[index]?.realName ?? '']),
          ...byName(indexes, index => [`eng${index}`, students[index]?.nickname ?? '']),
        }}
        pictures={byName(indexes, index => [`img_member_${index}`, state.faceOf(students[index])])}
        shown={{
          ...byName(indexes, index => [`member${index}`, index < students.length]),
          ...byName(indexes, index => [`free${index}`, index >= students.length]),
          ...byName(between, index => [`rectangle${index}`, students.length > index + 1]),
        }}
        nodes={{ title: () => <ClassTitle /> }}
        taps={{
          ...byName(invited, index => [`plus${index}`, index >= students.length ? shareClassInvitation : undefined]),
          btn_back: returnToUnitPage,
          // Opens the letter first, whereas the plus of a free place shares at once.
          invite: () => show('invite'),
          leave,
        }}
      />
      {panel === 'invite' && (
        <LayoutScreen
          layout="classInvite"
          fit="fitHeight"
          texts={{ inviter: `${inviter}邀请你加入`, class: classTitle }}
          taps={{ 'classInvite~noAction': () => show('wait'), 'letter~noAction': () => {}, send: shareClassInvitation }}
        />
      )}
      {panel === 'success' && (
        <LayoutScreen
          layout="welcomeClass"
          fit="fitHeight"
          texts={{ class: classTitle }}
          pictures={{ img_avatar_mr: childFace() }}
          taps={{ known: () => show('wait') }}
        />
      )}
    </>
  )
})
