export { openActivitiesCenter, openStudyNotes } from './services/waysOn'
export { AppRootView } from './shell/AppRootView'
export { HomeVisitors } from './visitors/HomeVisitors'
