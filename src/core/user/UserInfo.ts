import { type InferOutput, looseObject, nullish, number, object } from 'valibot'
import { optionalFlag, optionalNumber, optionalText } from '../net/fields'

/** What the child has told about itself, and where it was last. */
export const studentInfo = looseObject({
  name: optionalText,
  /** The child's Chinese name, as it was at the sign-in. */
  realName: optionalText,
  /** The child's sex: "boy" or "girl". */
  sex: optionalText,
  birthday: optionalText,
  headImgUri: optionalText,
  /** The parent's phone, where the server tells of it here. */
  mobile: optionalText,
  ageRange: optionalText,
  engLevel: optionalText,
  latestEnterPage: optionalText,
  maxLessonId: optionalNumber,
  assessScore: optionalNumber,
})
export type StudentInfo = InferOutput<typeof studentInfo>

/** Points, and where prizes are sent. */
const userInfoExtra = object({
  isFinishGuide: optionalFlag,
  receiverName: optionalText,
  receiverMobile: optionalText,
  /** The region and the street, parted by "|". */
  receiverAddress: optionalText,
  totalScore: optionalNumber,
  usedScore: optionalNumber,
  restScore: optionalNumber,
})
export type UserInfoExtra = InferOutput<typeof userInfoExtra>

export const userInfo = object({
  id: number(),
  /** The same child's id in the sibling edition. */
  wuzUserId: optionalNumber,
  nickname: optionalText,
  mobile: optionalText,
  /** For a child without a phone, one of these two holds "GUEST". */
  role: optionalText,
  thirdAccountType: optionalText,
  onlineHour: optionalNumber,
  isAddTeacher: optionalFlag,
  /** True for a child who has just registered. */
  isNew: optionalFlag,
  stuInfo: nullish(studentInfo),
  // Some servers have a record of its own for points and address, others tell of them here.
  ...userInfoExtra.entries,
  customer: nullish(userInfoExtra),
  guestCustomer: nullish(userInfoExtra),
})
export type UserInfo = InferOutput<typeof userInfo>
