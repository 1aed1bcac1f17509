import { profileSetup } from '@/core/user/profileSetup'
import './greeting.css'
import { goToRoute, popCurrentPage } from '@/core/routes/mainRouter'
import type { ScreenProps } from '@/core/screens/screen'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen, StyledButton, textStyleForToken } from '@/layout'
import { WelcomeFireworks } from '@/ui/motion/WelcomeFireworks'

const registered =
  '           Pimbrolux的虚拟老师会称呼孩子的英文昵称并实现个性化的学习安排，在进入学习之前，请先创建孩子的学习档案。'
const welcomeBack = (name: string) =>
  `Hi,${name}：\n        非常开心再次见到你，让我们开启一段新的有趣的英语学习旅程吧！`

/** The page with a greeting. Its argument is true after a sign-in, and false after a registration. */
export default function LoginSuccessPage({ args: loggedIn }: ScreenProps<boolean>) {
  const name = UserAccount.instance.student.name || '小朋友'
  return (
    <>
      <LayoutScreen
        layout="commonNormalButtons"
        fit="fitHeight"
        shown={{ title: false }}
        taps={{ btn_return: () => popCurrentPage() }}
        nodes={{
          frame_427320899: () => (
            <div className="greeting">
              <h1 style={textStyleForToken('大标题_粗', 'qswz&qipao')}>
                {loggedIn ? '恭喜，登录成功' : '恭喜，注册成功'}
              </h1>
              <p style={textStyleForToken('大号文字', 'qswz&qipao')}>{loggedIn ? welcomeBack(name) : registered}</p>
            </div>
          ),
          frame_427320994: () => <StyledButton kind="medium" label="创建学习档案" height={120} onTap={beginSetup} />,
        }}
      />
      {!loggedIn && <WelcomeFireworks />}
    </>
  )
}

function beginSetup(): void {
  profileSetup.inNewUserSetup = true
  goToRoute('/Sex_stage')
}
