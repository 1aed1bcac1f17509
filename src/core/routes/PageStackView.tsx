import { observer } from 'mobx-react-lite'
import { Suspense, useCallback, useContext, useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react'
import { cloudsClosing, notices } from '../notices'
import { Arriving, NotYet } from '../screens/Arriving'
import { pageArrives } from '../screens/arrivals'
import { LoadFailedPage } from '../screens/LoadFailedPage'
import { OnTopContext, PageContext, PageStackContext } from './PageContext'
import { PageGuard } from './PageGuard'
import type { Page, PageStack } from './PageStack'
import { screenAnew, whenLoaded } from './screenRegister'
import { useBusySign, useStranded } from './useLatePage'
import { usePageTransition } from './usePageTransition'
import './pages.css'

/** Shows the pages of a stack. A covered page stays as it is, but takes no taps and costs no painting. */
export const PageStackView = observer(({ stack, leave }: { stack: PageStack; leave: () => void }) => {
  const pages = [...stack.pages, ...stack.leaving].sort((one, other) => one.id - other.id)
  const covering = stack.pages.findLastIndex(page => page.phase === 'open' && !page.content.seeThrough)
  return (
    <PageStackContext.Provider value={stack}>
      {pages.map(page => {
        const index = stack.pages.indexOf(page)
        const covered = index >= 0 && index < covering
        const hasNext = index >= 0 && stack.pages.slice(index + 1).some(({ content }) => !content.seeThrough)
        return (
          <PageView
            key={page.id}
            page={page}
            stack={stack}
            leave={leave}
            onTop={page === stack.top}
            covered={covered}
            passed={hasNext && !covered && page.phase === 'entering'}
          />
        )
      })}
    </PageStackContext.Provider>
  )
})

interface PageViewProps {
  page: Page
  stack: PageStack
  leave: () => void
  onTop: boolean
  covered: boolean
  /** True where another page already opens over this one, which then isn't shown: it would only flash up. */
  passed: boolean
}

const PageView = observer(({ page, stack, leave, onTop, covered, passed }: PageViewProps) => {
  const element = useRef<HTMLDivElement>(null)
  const [ready, setReady] = useState(false)
  const arrive = useCallback(() => {
    const closing = cloudsClosing()
    if (closing) void closing.then(() => setReady(true))
    else setReady(true)
  }, [])
  const { content } = page
  const isInFront = useContext(OnTopContext) && onTop
  const stranded = useStranded(ready)
  const isShown = (ready || stranded) && !passed
  // A page that lies below another one keeps nobody waiting.
  useLayoutEffect(() => (isShown || covered ? undefined : pageArrives()), [isShown, covered])

  // If clouds have led here, they open once the page has come whole, whether it can be used or only left.
  const isThere = isShown && page.phase === 'open'
  useEffect(() => {
    if (isThere && onTop) void notices.playCloudOutTransition()
  }, [isThere, onTop])
  useBusySign(!isShown && onTop, leave)

  // React delays for up to 0.3 s what has suspended, unless the page renders again.
  const [, drawAnew] = useReducer(times => times + 1, 0)
  useEffect(() => whenLoaded(content.screen, drawAnew), [content])
  usePageTransition(element, { page, stack, isShown })

  const [tries, setTries] = useState(0)
  const tryAgain = () => {
    page.content = { ...content, screen: screenAnew(content.screen) }
    setReady(false)
    setTries(tries + 1)
  }

  const Screen = content.screen
  return (
    <div
      ref={element}
      className="page"
      data-page={content.name}
      data-phase={page.phase}
      data-arriving={!isShown}
      data-covered={covered}
      inert={!onTop}
    >
      <PageContext.Provider value={page}>
        <OnTopContext.Provider value={isInFront}>
          <PageGuard key={tries} tryAgain={tryAgain} onFailed={arrive}>
            <Suspense fallback={<NotYet />}>
              <Arriving onWhole={arrive}>
                <Screen args={content.args} />
              </Arriving>
            </Suspense>
          </PageGuard>
        </OnTopContext.Provider>
        {stranded && (
          <div className="stranded">
            <LoadFailedPage />
          </div>
        )}
      </PageContext.Provider>
    </div>
  )
})
