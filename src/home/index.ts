export { AppRootView } from './shell/AppRootView'
export { prepareLastHome, rememberHome } from './shell/headStart'
