import { UserAccount } from '@/core/user/UserAccount'

/** The picture that the child has chosen; until then a boy or a girl. */
export function childFace(): string {
  const { headImgUri, sex } = UserAccount.instance.student
  return headImgUri || (sex === 'boy' ? 'img_avatar_boy' : 'img_avatar_mr')
}

/** The child's picture for places where it is shown large. */
export function childPicture(): string {
  const { headImgUri, sex } = UserAccount.instance.student
  return headImgUri || `assets/x/images/head-${sex === 'boy' ? 2 : 1}.png`
}
