import { reaction } from 'mobx'
import { useContext, useLayoutEffect, useState } from 'react'
import type { ScreenProps } from '../screens/screen'
import { legacyPage, withQuery } from './legacyRouter'
import { leave } from './mainRouter'
import type { PageArguments } from './mainRoutes'
import { PageContext } from './PageContext'
import { PageStack } from './PageStack'
import { PageStackView } from './PageStackView'

/** The older screens live here, on a page stack of their own that goes when this page closes. */
export default function KivHostPage({ args }: ScreenProps<PageArguments['/kiv']>) {
  const host = useContext(PageContext)
  const [stack] = useState(() => {
    const nested = new PageStack()
    const params = Object.entries(args.params ?? {}).map(([key, value]) => [key, `${value}`])
    nested.push({ ...legacyPage(nested, withQuery(args.initRoute, Object.fromEntries(params))), transition: 'none' })
    return nested
  })

  useLayoutEffect(() => {
    if (!host) return
    host.inside = stack
    const forgetBack = host.onBack(() => {
      if (stack.top?.takesBack()) return true
      if (stack.pages.length > 1) return stack.pop()
      return false
    })
    // The last older page was closed by its own back button: the host has nothing left to show.
    const unwatch = reaction(
      () => stack.pages.length,
      count => {
        if (!count) leave()
      },
    )
    return () => {
      unwatch()
      forgetBack()
      host.inside = undefined
    }
  }, [host, stack])

  return <PageStackView stack={stack} leave={() => stack.pop()} />
}
