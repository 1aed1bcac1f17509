import { type RefObject, useLayoutEffect, useRef } from 'react'
import { wantsLessMotion } from '@/platform/display'

const changeMs = 300

/** Fades a new picture in: out of nothing, or from under the old one. */
export function useFade(picture: RefObject<HTMLElement | null>, url: string | undefined): void {
  const before = useRef<string | null>(null)
  useLayoutEffect(() => {
    const old = before.current
    before.current = url ?? ''
    const element = picture.current
    if (old === null || old === url || !url || !element || wantsLessMotion()) return
    if (!old) {
      element.animate({ opacity: [0, 1] }, changeMs)
      return
    }
    const last = document.createElement('i')
    last.className = 'last-picture'
    last.style.backgroundImage = `url("${old}")`
    element.append(last)
    const fade = last.animate({ opacity: [1, 0] }, { duration: changeMs, fill: 'forwards' })
    fade.onfinish = () => last.remove()
  }, [picture, url])
}
