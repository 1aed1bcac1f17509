import { observer } from 'mobx-react-lite'
import {
  Component,
  type ReactNode,
  Suspense,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { reportUncaught } from '@/platform/errors'
import { somethingMoves } from '@/platform/moving'
import { network } from '@/platform/network'
import { notices } from '../notices'
import { Arriving, NotYet } from '../screens/Arriving'
import { pageArrives } from '../screens/arrivals'
import { LoadFailedPage } from '../screens/LoadFailedPage'
import { NothingCame } from '../screens/ScreenState'
import { LostProgram, restartWhenHarmless } from '../startup/LostProgram'
import { mainRouter } from './mainRouter'
import { OnTopContext, PageContext, PageStackContext } from './PageContext'
import type { Page, PageStack, PageTransition } from './PageStack'
import { PlainPage } from './PlainPage'
import { screenAnew, whenLoaded } from './screenRegister'
import './pages.css'

/** Where a page comes from, and goes back to. */
const outside: Record<Exclude<PageTransition, 'none'>, { opacity?: number; transform?: string }> = {
  fadeScale: { opacity: 0, transform: 'scale(0.8)' },
  native: { opacity: 0, transform: 'scale(0.8)' },
  fadeIn: { opacity: 0 },
  inFromRight: { transform: 'translateX(100%)' },
  cupertino: { transform: 'translateX(100%)' },
  inFromBottom: { transform: 'translateY(100%)' },
}

const easeOut = 'cubic-bezier(0, 0, 0.58, 1)'

/** Shows the pages of a stack. A covered page stays as it is, but takes no taps and costs no painting. */
export const PageStackView = observer(({ stack, leave }: { stack: PageStack; leave: () => void }) => {
  const shown = [...stack.pages, ...stack.leaving].sort((one, other) => one.id - other.id)
  const covering = stack.pages.findLastIndex(page => page.phase === 'open' && !page.content.seeThrough)
  return (
    <PageStackContext.Provider value={stack}>
      {shown.map(page => {
        const index = stack.pages.indexOf(page)
        return (
          <PageView
            key={page.id}
            page={page}
            stack={stack}
            leave={leave}
            onTop={page === stack.top}
            covered={index >= 0 && index < covering}
          />
        )
      })}
    </PageStackContext.Provider>
  )
})

/** Nobody wonders about a page that takes no longer than this. */
const unnoticedMs = 400

/** Without a network, what the device has of a page is there within this time. */
const strandedMs = 2000

interface PageViewProps {
  page: Page
  stack: PageStack
  leave: () => void
  onTop: boolean
  covered: boolean
}

const PageView = observer(({ page, stack, leave, onTop, covered }: PageViewProps) => {
  const element = useRef<HTMLDivElement>(null)
  const [ready, setReady] = useState(false)
  const arrive = useCallback(() => setReady(true), [])
  const { phase, content } = page
  const isInFront = useContext(OnTopContext) && onTop

  // What is still missing when the network goes comes when that is back. Until then the page says so, and can be left.
  const online = useSyncExternalStore(network.watch, () => network.online)
  const [stranded, setStranded] = useState(false)
  useEffect(() => {
    if (online || ready) return
    const timer = setTimeout(() => setStranded(true), strandedMs)
    return () => clearTimeout(timer)
  }, [online, ready])
  const shown = ready || stranded

  useLayoutEffect(() => (shown ? undefined : pageArrives()), [shown])

  // Clouds may have led here. They open on a page that can be used or left, whatever became of it.
  useEffect(() => {
    if (shown && onTop) void notices.playCloudOutTransition()
  }, [shown, onTop])

  // A page may take long to come. The child sees that it is on its way, and can go back.
  useEffect(() => {
    if (shown || !onTop) return
    let arrived = () => {}
    const timer = setTimeout(() => {
      arrived = notices.showLoadingMask(leave)
    }, unnoticedMs)
    return () => {
      clearTimeout(timer)
      arrived()
    }
  }, [shown, onTop, leave])

  // React holds back for up to 0.3 s what a page has waited for, unless the page is drawn anew.
  const [, drawAnew] = useReducer(times => times + 1, 0)
  useEffect(() => whenLoaded(content.screen, drawAnew), [content])

  useLayoutEffect(() => {
    // What is below stays in sight until there is something to cover it with.
    if (phase === 'open' || (phase === 'entering' && !shown)) return
    if (content.transition === 'none' || !element.current) return stack.settled(page)
    const { opacity = 1, transform = 'none' } = outside[content.transition]
    somethingMoves(content.transitionMs)
    const timing: KeyframeAnimationOptions = {
      duration: content.transitionMs,
      direction: phase === 'leaving' ? 'reverse' : 'normal',
      fill: 'both',
    }
    const slides = content.transition.startsWith('inFrom')
    const movement = element.current.animate([{ transform }, { transform: 'none' }], {
      ...timing,
      easing: slides ? 'linear' : easeOut,
    })
    const fade = element.current.animate([{ opacity }, { opacity: 1 }], timing)
    movement.onfinish = () => stack.settled(page)
    return () => {
      movement.cancel()
      fade.cancel()
    }
  }, [phase, shown, content, page, stack])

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
      data-arriving={!shown}
      data-covered={covered}
      inert={!onTop}
    >
      <PageContext.Provider value={page}>
        <OnTopContext.Provider value={isInFront}>
          <PageGuard key={tries} leave={leave} tryAgain={tryAgain} onFailed={arrive}>
            <Suspense fallback={<NotYet />}>
              <Arriving onWhole={arrive}>
                <Screen args={content.args} />
              </Arriving>
            </Suspense>
          </PageGuard>
        </OnTopContext.Provider>
        {stranded && !ready && (
          <div className="stranded">
            <LoadFailedPage />
          </div>
        )}
      </PageContext.Provider>
    </div>
  )
})

interface PageGuardProps {
  leave: () => void
  tryAgain: () => void
  onFailed: () => void
  children: ReactNode
}

/** A view that fails takes down its own page only, and that page can be left. */
class PageGuard extends Component<PageGuardProps, { failure?: unknown }> {
  override state: { failure?: unknown } = {}

  static getDerivedStateFromError(failure: unknown) {
    return { failure }
  }

  override componentDidCatch(error: unknown) {
    this.props.onFailed()
    if (!(error instanceof NothingCame)) reportUncaught(error)
    if (error instanceof LostProgram) restartWhenHarmless(mainRouter().stack)
  }

  override render() {
    const { children, leave, tryAgain } = this.props
    if (!('failure' in this.state)) return children
    if (this.state.failure instanceof NothingCame) return <LoadFailedPage retry={tryAgain} />
    return <PlainPage title="错误" text="页面出错了，请返回重试" leave={leave} />
  }
}
