import { type RefObject, useRef } from 'react'

/**
 * What was given at the last drawing, for an object that outlives it and isn't called from an effect: there,
 * `useEffectEvent` does the same.
 */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value)
  latest.current = value
  return latest
}
