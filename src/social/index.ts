export { openClass } from './classes/openClass'
export { checkOfficialAccountBinding, fetchFollowCode, showParentSyncQr } from './follow/followCodes'
export { inviteToPictureBook, sharePictureBookChallenge, sharePictureBookScore } from './sharing/sharePictureBook'
export {
  askShareReward,
  openCustomerService,
  openGiftMiniProgram,
  openLearnReportMiniProgram,
  openLessonStoryMiniProgram,
  openLiveMiniProgram,
  recordCourseShare,
  shareReportPosterToMoments,
} from './sharing/shareToChat'
