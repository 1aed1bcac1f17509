/*
 * Draws the figure test page from its state and passes taps back to it. Choosing a figure only
 * marks it; the load button shows it, and the skins appear once a figure has been shown. If the
 * arguments hold a film, its strips take the place of the whole page.
 */
import { useLayoutEffect, useRef } from 'react'
import { screen } from '@/core/screens/screen'
import { FilmStrips } from './FilmStrips'
import { SkeletonTestPageState } from './SkeletonTestPageState'
import { SkinPreviews } from './SkinPreviews'
import './skeletonTest.css'

export default screen(SkeletonTestPageState, ({ state }) => {
  const scene = useRef<HTMLDivElement>(null)
  // Layout effects run after React has set the ref, so the element is there for the stage. With
  // film strips it isn't rendered, the ref stays null and no stage is opened.
  useLayoutEffect(() => {
    if (scene.current) void state.openScene(scene.current)
  }, [state])
  if (state.args?.film) return <FilmStrips {...state.args} />
  return (
    <main className="skeleton-test">
      <div ref={scene} className="scene" />
      <section>
        <Names
          names={state.entries.map(({ name }) => name)}
          selected={state.selectedEntry}
          choose={index => state.chooseEntry(index)}
        />
        <button type="button" onClick={state.showEntry}>
          加载Spine
        </button>
        <button type="button" onClick={state.grow}>
          缩放+0.05
        </button>
        <button type="button" onClick={state.shrink}>
          缩放-0.05
        </button>
      </section>
      {state.shownFigure && <SkinPreviews figure={state.shownFigure} wear={state.wear} />}
      <section>
        <Names
          names={state.animationNames}
          selected={state.selectedAnimation}
          choose={index => state.chooseAnimation(index)}
        />
      </section>
    </main>
  )
})

/**
 * The names serve as keys, so they must differ within one list.
 */
function Names({ names, selected, choose }: { names: string[]; selected: number; choose: (index: number) => void }) {
  return (
    <ol>
      {names.map((name, index) => (
        <li key={name} aria-current={index === selected} onClick={() => choose(index)}>
          {name}
        </li>
      ))}
    </ol>
  )
}
