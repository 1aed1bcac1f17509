import { notices } from '@/core/notices'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { removeAccount } from '@/core/user/removeAccount'
import { isGuestUser } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { askParents } from '@/ui/popups/askParents'

class Removal extends ScreenState {
  async goOn(): Promise<void> {
    if (!(await this.own(askParents()))) return
    if (!isGuestUser()) {
      void pushRouteByName('/confirm_page')
      return
    }
    const problem = await this.ask(removeAccount())
    if (problem) notices.toast(problem)
  }
}

/** The page that tells what is lost with the account, before it is removed. */
export default screen(Removal, ({ state }) => (
  <LayoutScreen
    layout="accountRemoval"
    texts={{ how: isGuestUser() ? '请家长来决定。' : undefined }}
    pictures={{ img_avatar_mr: childFace() }}
    taps={{ go_on: state.goOn, stay: () => popCurrentPage() }}
  />
))
