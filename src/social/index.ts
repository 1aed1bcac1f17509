export { openClass } from './classes/openClass'
export { askTeacher, familyTeacher, loadCustomerServiceInfo } from './follow/familyTeacher'
export { checkOfficialAccountBinding, fetchFollowCode, showParentSyncQr } from './follow/followCodes'
export { inviteToPictureBook, sharePictureBookChallenge, sharePictureBookScore } from './sharing/sharePictureBook'
export {
  askShareReward,
  openGiftMiniProgram,
  openLearnReportMiniProgram,
  openLessonStoryMiniProgram,
  openLiveMiniProgram,
  openWeChatCustomerService,
  recordCourseShare,
  shareReportPosterToMoments,
  shareStoryLesson,
} from './sharing/shareToChat'
