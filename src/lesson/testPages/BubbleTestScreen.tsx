import { useLayoutEffect, useRef, useState } from 'react'
import { screen } from '@/core/screens/screen'
import { StageView } from '@/media/animation/stage'
import { BubbleTestPage } from './BubbleTestPage'
import './testPages.css'

export default screen(BubbleTestPage, ({ state }) => {
  const box = useRef<HTMLDivElement>(null)
  const [size, setSize] = useState('')
  useLayoutEffect(() => {
    if (box.current) setSize(`${box.current.clientWidth}x${box.current.clientHeight}`)
  }, [])
  return (
    <main className="stage-test">
      <h1>对话气泡测试</h1>
      <div
        ref={box}
        className="game"
        onPointerDown={({ nativeEvent: { offsetX, offsetY }, currentTarget: { clientWidth, clientHeight } }) =>
          state.drop(offsetX / clientWidth, offsetY / clientHeight)
        }
      >
        <StageView stage={state.stage} />
        <p className="label">GameWidget: {size}</p>
      </div>
    </main>
  )
})
