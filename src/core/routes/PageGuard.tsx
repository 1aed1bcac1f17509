import { Component, type ReactNode } from 'react'
import { reportUncaught } from '@/platform/errors'
import { LoadFailedPage } from '../screens/LoadFailedPage'
import { NothingCame } from '../screens/ScreenState'
import { LostProgram, restartWhenHarmless } from '../startup/LostProgram'
import { mainRouter } from './mainRouter'

interface PageGuardProps {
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
    if (!('failure' in this.state)) return this.props.children
    const words = this.state.failure instanceof NothingCame ? undefined : '页面出错了，请返回重试'
    return <LoadFailedPage retry={this.props.tryAgain} refusal={words} />
  }
}
