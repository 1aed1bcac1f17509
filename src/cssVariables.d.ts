import 'react'

declare module 'react' {
  /** Variables that our stylesheets read can be set like any other property. */
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
