import { observer } from 'mobx-react-lite'
import { useContext, useEffect } from 'react'
import { mainRouter } from '@/core/routes/mainRouter'
import { PageContext } from '@/core/routes/PageContext'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { HomeGuideStep } from '@/ui/guides/HomeGuideStep'
import { lightOn } from '@/ui/guides/Light'
import { showOverlayPopup } from '@/ui/popups/popups'

/** The number of guide steps that the island has shown before: its bar, and the way to the first lesson. */
const shownBefore = 2
/** How long the guide waits, in milliseconds, so that the child first sees the page. */
const waitsMs = 600

/** Moq shows a new child where its first adventure begins, once. */
export const FirstPartGuide = observer(({ begin }: { begin: () => void }) => {
  // The page that holds the adventure's own pages may still be coming in.
  const isThere = useContext(PageContext)?.phase === 'open' && mainRouter().stack.top?.phase === 'open'
  useEffect(() => {
    if (!isThere) return
    const timer = setTimeout(() => show(begin), waitsMs)
    return () => clearTimeout(timer)
  }, [isThere, begin])
  return null
})

function show(begin: () => void): void {
  if (guideStep('homeGuide') !== shownBefore || !lightOn('part1')) return
  passGuideStep('homeGuide')
  showOverlayPopup(dismiss => {
    const next = () => {
      dismiss()
      begin()
    }
    const shown = { target: 'part1', layout: 'lessonGuidePart', voice: 'home-guide-start' } as const
    return <HomeGuideStep {...shown} next={next} follow={dismiss} />
  })
}
