import { observer } from 'mobx-react-lite'
import { UserAccount } from '@/core/user/UserAccount'
import { CircularPicture } from '@/ui/pictures/PathImage'

/** The child itself, who answers. */
export const ChildPicture = observer(() => (
  <div className="child-picture">
    <CircularPicture path={UserAccount.instance.student?.headImgUri || 'assets/x/images/head-1.png'} size={268} />
  </div>
))
