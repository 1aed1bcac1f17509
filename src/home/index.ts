export { campaignPage } from './services/campaigns'
export { AppRootView } from './shell/AppRootView'
export { HomeVisitors } from './visitors/HomeVisitors'
