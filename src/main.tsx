import './platform/olderBrowsers'
import './screens'
import { configure } from 'mobx'
import { createRoot } from 'react-dom/client'
import { preloadScreen } from '@/core/routes/screenRegister'
import { runGuarded } from '@/core/startup/runGuarded'
import { startApp } from '@/core/startup/startApp'
import { print, setDebugLog } from '@/platform/log'
import { AppRootView, prepareLastHome, rememberHome } from './home'
import { startSound } from './media/sound/startSound'
import { fillNotices } from './ui/fillNotices'

configure({ enforceActions: 'never' })

function main(): void {
  setDebugLog(() => {})
  print('main entry!! operatingSystemandroid')
  const element = document.getElementById('app')
  if (!element) throw new Error('the page has no place for the app')
  fillNotices()
  // The code of the first page is loaded while the app gets ready.
  preloadScreen('/privacy_page')
  prepareLastHome()
  void rememberHome()
  runGuarded(async () => {
    const showRoot = () => createRoot(element).render(<AppRootView />)
    // The condition is known when the app is built, so that a release is built without the development tools.
    if (import.meta.env.DEV || import.meta.env.MODE === 'standin')
      await (await import('./development')).openToDevelopers()
    await startApp({ startAudio: startSound, showRoot })
  })
}

main()
