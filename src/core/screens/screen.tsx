import { observer } from 'mobx-react-lite'
import { type FunctionComponent, useContext, useLayoutEffect, useState } from 'react'
import { reportUncaught } from '@/platform/errors'
import { PageContext } from '../routes/PageContext'
import { observed, type ScreenState } from './ScreenState'

/** What the route hands to a screen: the argument that its route reads from the navigation. */
export interface ScreenProps<Args = unknown> {
  args: Args
}

/**
 * Joins a state class with what the child sees. The state is made when the page opens, kept while other pages cover it,
 * and released when it closes.
 */
export function screen<Args, State extends ScreenState>(
  StateClass: new (args: Args) => State,
  View: FunctionComponent<{ state: State }>,
): FunctionComponent<ScreenProps<Args>> {
  const Observed = observer(View)
  return function Screen({ args }: ScreenProps<Args>) {
    const [state] = useState(() => observed(new StateClass(args)))
    const page = useContext(PageContext)
    useLayoutEffect(() => {
      page?.onBack(() => state.back())
      Promise.resolve(state.start()).catch(error => state.released || reportUncaught(error))
      return () => state.release()
    }, [state, page])
    return <Observed state={state} />
  }
}
