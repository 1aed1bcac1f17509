import { Component, type ReactNode } from 'react'
import { reportUncaught } from '@/platform/errors'
import { LoadFailedPage } from '../screens/LoadFailedPage'
import { NothingCame } from '../screens/ScreenState'
import { LostProgram, restartWhenHarmless } from '../startup/LostProgram'
import { mainRouter } from './mainRouter'
import { PlainPage } from './PlainPage'

interface PageGuardProps {
  leave: () => void
  tryAgain: () => void
  onFailed: () => void
  children: ReactNode
}

/** A view that fails takes down its own page only, and that page can be left. */
export class PageGuard extends Component<PageGuardProps, { failure?: unknown }> {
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
