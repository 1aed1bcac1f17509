export { AppRootView } from './shell/AppRootView'
