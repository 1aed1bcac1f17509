import { useEffect, useState } from 'react'
import { buildSettings } from '@/core/buildSettings'
import { followBack, locationInAddress } from '@/core/routes/history'
import { mainRouter, setInitialScene } from '@/core/routes/mainRouter'
import { PageStackView } from '@/core/routes/PageStackView'
import { localizedAppText } from '@/core/startup/startApp'

/** The whole app: its pages, and what lies over all of them. */
export function AppRootView() {
  const [router] = useState(() => {
    const asked = buildSettings.development ? locationInAddress(location.hash) : undefined
    setInitialScene('/privacy_page')
    const built = mainRouter()
    if (asked) built.go(asked.location, asked.args)
    return built
  })
  useEffect(() => {
    document.title = localizedAppText('Moq')
    return followBack(router)
  }, [router])
  return <PageStackView stack={router.stack} />
}
