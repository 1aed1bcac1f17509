import { useLayoutEffect, useRef, useState } from 'react'

/** Shows a stage, as large as what holds this view. Where it doesn't open, the page says so and can be tried again. */
export function StageView({ stage }: { stage: { open(element: HTMLElement): Promise<void> } }) {
  const element = useRef<HTMLDivElement>(null)
  const [, fail] = useState()
  useLayoutEffect(() => {
    const throwIntoPage = (error: unknown) =>
      fail(() => {
        throw error
      })
    if (element.current) stage.open(element.current).catch(throwIntoPage)
  }, [stage])
  return <div ref={element} style={{ width: '100%', height: '100%' }} />
}
