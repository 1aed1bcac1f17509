export { showSpotlightStep05 } from './firstRunSteps'
export { HomeVisitors } from './HomeVisitors'
export { sendWhatWasLearnt } from './sendWhatWasLearnt'
export { showGuideFinishPopup } from './showGuideFinishPopup'
