export { showParentSyncQr } from './follow/showParentSyncQr'
