import { boolean, type InferOutput, looseObject, nullish, number, object, string } from 'valibot'

const text = nullish(string())
const whole = nullish(number())

/** What the child has told about itself, and where it was last. */
export const studentInfo = looseObject({
  name: text,
  /** The child's Chinese name, as it was at the sign-in. */
  realName: text,
  /** The child's sex: "boy" or "girl". */
  sex: text,
  birthday: text,
  headImgUri: text,
  ageRange: text,
  engLevel: text,
  latestEnterPage: text,
  maxLessonId: whole,
  assessScore: whole,
})
export type StudentInfo = InferOutput<typeof studentInfo>

/** Points, and where prizes are sent. */
const userInfoExtra = object({
  isFinishGuide: nullish(boolean()),
  receiverName: text,
  receiverMobile: text,
  /** The region and the street, parted by "|". */
  receiverAddress: text,
  totalScore: whole,
  usedScore: whole,
  restScore: whole,
})
export type UserInfoExtra = InferOutput<typeof userInfoExtra>

export const userInfo = object({
  id: number(),
  /** The same child's id in the sibling edition. */
  wuzUserId: whole,
  nickname: text,
  mobile: text,
  /** Holds "GUEST" for a child without a phone. */
  role: text,
  thirdAccountType: text,
  onlineHour: whole,
  isAddTeacher: nullish(boolean()),
  /** True for a child who has just registered. */
  isNew: nullish(boolean()),
  stuInfo: nullish(studentInfo),
  // Some servers have a record of its own for points and address, others tell of them here.
  ...userInfoExtra.entries,
  customer: nullish(userInfoExtra),
  guestCustomer: nullish(userInfoExtra),
})
export type UserInfo = InferOutput<typeof userInfo>
