/*
 * Asks whether the child is a boy or a girl, with two picture buttons set into a general layout. A
 * tap is itself the answer: it passes on the sex and puts the name page in place of this one.
 */
import { profileSetup } from '@/core/user/profileSetup'
import '../greeting/greeting.css'
import { popCurrentPage, replaceRoute } from '@/core/routes/mainRouter'
import { tellStudent } from '@/core/user/childApi'
import { LayoutScreen, TapScaleButton } from '@/layout'

/**
 * The sex is also part of the picture's file name, so both must change together.
 */
const answers = [
  { sex: 'boy', label: '男孩' },
  { sex: 'girl', label: '女孩' },
]

/** The first page of a registration; the question for the name follows. */
export default function RegisterScreen() {
  return (
    <LayoutScreen
      layout="commonNormal"
      fit="fitHeight"
      texts={{ title: '你是男孩还是女孩？' }}
      shown={{ comp_button_contain: false }}
      taps={{ btn_return: () => popCurrentPage() }}
      nodes={{ frame_427320899: () => <Answers /> }}
    />
  )
}

const Answers = () => (
  <div className="who">
    {answers.map(({ sex, label }) => (
      <TapScaleButton key={sex} onTap={() => choose(sex)}>
        <img src={`/assets/x/images/figmas/img_child_${sex}.png`} alt="" />
        {label}
      </TapScaleButton>
    ))}
  </div>
)

function choose(sex: string): void {
  tellStudent({ sex })
  // NicknamePage reads this flag while it is built, so it has to be set before the route changes.
  profileSetup.nameEditFromProfile = false
  replaceRoute('/nick_name')
}
