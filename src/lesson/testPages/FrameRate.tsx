import { useEffect, useState } from 'react'
import { everyFrame } from '@/platform/frames'

/** Shows how many frames the last second had, and the longest wait for one. */
export function FrameRate() {
  const [text, setText] = useState('')
  useEffect(() => {
    let frames = 0
    let passed = 0
    let longest = 0
    return everyFrame(elapsed => {
      frames++
      passed += elapsed
      longest = Math.max(longest, elapsed)
      if (passed < 1000) return
      setText(`${Math.round((frames * 1000) / passed)} / s, ${Math.round(longest)} ms`)
      frames = 0
      passed = 0
      longest = 0
    })
  }, [])
  return <p className="label">{text}</p>
}
