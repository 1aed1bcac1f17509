export { openClass } from './classes/openClass'
export { checkOfficialAccountBinding, showParentSyncQr } from './follow/followCodes'
export { inviteToPictureBook, sharePictureBookChallenge } from './sharing/sharePictureBook'
