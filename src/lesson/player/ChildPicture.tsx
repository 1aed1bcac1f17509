import { observer } from 'mobx-react-lite'
import { childPicture } from '@/ui/pictures/childFace'
import { CircularPicture } from '@/ui/pictures/PathImage'

/** The picture of the child, beside what it reads or answers. */
export const ChildPicture = observer(() => (
  <div className="child-picture">
    <CircularPicture path={childPicture()} size={268} />
  </div>
))
