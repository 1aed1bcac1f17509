export { campaignPage } from './services/campaigns'
export { AppRootView } from './shell/AppRootView'
export { playCloudInTransition, playCloudOutTransition } from './shell/clouds'
export { onLearnStageLoadFailed, playDefaultBackgroundMusic } from './shell/onAppEvent'
