export { showSpotlightStep05 } from './firstRunSteps'
export { HomeVisitors } from './HomeVisitors'
export { showGuideFinishPopup } from './showGuideFinishPopup'
