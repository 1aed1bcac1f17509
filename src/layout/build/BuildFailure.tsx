import { Component, type ReactNode } from 'react'
import { debugLog } from '@/platform/log'

interface Attempt {
  children: ReactNode
  failed: boolean
}

/** Keeps a view that fails from breaking the page: its place stays empty, and it is tried again when it is drawn anew. */
export class BuildFailure extends Component<{ children: ReactNode }, Attempt> {
  override state: Attempt = { children: undefined, failed: false }

  static getDerivedStateFromProps({ children }: { children: ReactNode }, last: Attempt): Attempt | null {
    return children === last.children ? null : { children, failed: false }
  }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: unknown) {
    debugLog(`解析动画数据失败: ${error}`)
    debugLog(`堆栈信息: ${error instanceof Error ? error.stack : ''}`)
  }

  override render() {
    return this.state.failed ? null : this.props.children
  }
}
