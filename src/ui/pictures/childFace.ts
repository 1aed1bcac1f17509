import { UserAccount } from '@/core/user/UserAccount'

/** Stands in for a child of whom neither a picture is known, nor whether it is a boy or a girl. */
export const unknownFace = 'img_avatar_mr'

const firstFaces = new Map([
  ['boy', 'img_avatar_boy'],
  ['girl', 'img_avatar_girl'],
])

/** The picture that the child has chosen; until then a boy or a girl. */
export function childFace(): string {
  const { headImgUri, sex } = UserAccount.instance.student
  return headImgUri || (firstFaces.get(sex ?? '') ?? unknownFace)
}

/** The child's picture for places where it is shown large. */
export function childPicture(): string {
  const { headImgUri, sex } = UserAccount.instance.student
  return headImgUri || `assets/x/images/head-${sex === 'boy' ? 2 : 1}.png`
}
