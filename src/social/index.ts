export { showParentSyncQr } from './follow/showParentSyncQr'
export { inviteToPictureBook, sharePictureBookChallenge } from './sharing/sharePictureBook'
