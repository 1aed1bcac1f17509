import { observer } from 'mobx-react-lite'
import { type FunctionComponent, useContext, useLayoutEffect, useRef, useState } from 'react'
import { PageContext, PageStackContext } from '../routes/PageContext'
import { useNeed } from './Arriving'
import { FirstLoad } from './FirstLoad'
import { LoadFailedPage } from './LoadFailedPage'
import { observed, type ScreenState } from './ScreenState'

/** The props of a screen: the argument that its route reads from the navigation. */
export interface ScreenProps<Args = unknown> {
  args: Args
}

interface TakesArgument<Args> {
  /** Called when the child is led here again while the page is open. */
  takeArgument?(args: Args): void
}

/**
 * Joins a state class with what the child sees. The state is made when the page opens, kept while other pages cover it,
 * and released when it closes. The view is first drawn when the state has loaded what it needs.
 */
export function screen<Args, State extends ScreenState & TakesArgument<Args>>(
  StateClass: new (args: Args) => State,
  View: FunctionComponent<{ state: State }>,
): FunctionComponent<ScreenProps<Args>> {
  const Observed = observer(View)
  return observer(function Screen({ args }: ScreenProps<Args>) {
    const [{ state, firstLoad }] = useState(() => {
      const state = observed(new StateClass(args))
      return { state, firstLoad: new FirstLoad(state) }
    })
    const page = useContext(PageContext)
    const stack = useContext(PageStackContext)
    useLayoutEffect(() => {
      state.closePage = result => {
        if (page && stack?.top === page) stack.pop(result)
      }
      const forgetBack = page?.onBack(() => firstLoad.stage === 'done' && state.back())
      firstLoad.begin()
      return () => {
        // React remembers the last page that was closed: nothing of a lesson or game may hang on it.
        forgetBack?.()
        state.closePage = () => {}
        state.release()
      }
    }, [state, firstLoad, page, stack])
    // Called also with the argument that the page was opened with: it may show something else by now.
    const content = page?.content
    const taken = useRef(content)
    useLayoutEffect(() => {
      if (taken.current !== content) state.takeArgument?.(args)
      taken.current = content
    }, [state, args, content])
    useNeed(firstLoad.stage === 'waits')
    if (firstLoad.stage === 'waits') return null
    if (firstLoad.stage === 'done') return <Observed state={state} />
    return <LoadFailedPage retry={firstLoad.retry} refusal={firstLoad.refusal} />
  })
}
