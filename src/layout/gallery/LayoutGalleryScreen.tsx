import './gallery.css'
import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, type PointerEvent, type ReactNode, useEffect, useRef, useState } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { shortName } from './assetPaths'
import { ImageButton } from './ImageButton'
import { colourThemes, type DisplayName, displayNames, displays, LayoutGalleryPage } from './LayoutGalleryPage'
import { LayoutInDisplay } from './LayoutInDisplay'

interface StateProps {
  state: LayoutGalleryPage
}

/** The page with every layout file, for whoever draws: a tap shows the layout as it is on a tablet and on phones. */
function LayoutGalleryScreen({ state }: StateProps) {
  const { layout, ...bindings } = state.args
  if (layout) return <LayoutInDisplay path={state.chosen} bindings={bindings} />
  const keys = (event: KeyboardEvent) => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    if (!step) return
    event.preventDefault()
    state.step(step)
  }
  return (
    <main className="gallery" onKeyDown={keys}>
      <header>
        <ImageButton
          label="‹ 返回"
          onTap={() => {
            if (!state.back()) popCurrentPage()
          }}
        />
        <h1>Figma组件示例</h1>
        <Choices state={state} />
      </header>
      <nav>
        <input
          type="search"
          placeholder={`${state.layouts.length}`}
          aria-label="搜索"
          value={state.search}
          onChange={event => state.find(event.target.value)}
        />
        {state.foundLayouts.map(path => (
          <button
            key={path}
            type="button"
            aria-current={path === state.chosen}
            ref={button => (path === state.chosen ? button?.scrollIntoView({ block: 'nearest' }) : undefined)}
            onClick={() => state.choose(path)}
          >
            {shortName(path)}
          </button>
        ))}
      </nav>
      {state.chosen ? <Chosen state={state} /> : <Overview state={state} />}
    </main>
  )
}

const Choices = observer(({ state }: StateProps) => (
  <>
    <span className="pointed">{state.pointedAt || (state.chosen && shortName(state.chosen))}</span>
    <select aria-label="主题" value={state.theme} onChange={event => state.wear(event.target.value)}>
      {colourThemes.map(theme => (
        <option key={theme}>{theme}</option>
      ))}
    </select>
    <ImageButton label="示例文字" selected={state.hasSamples} onTap={state.toggleSamples} />
    <ImageButton label="节点" selected={state.showsNames} onTap={state.toggleNames} />
    {displayNames.map(name => (
      <ImageButton
        key={name}
        label={name}
        selected={state.shownDisplays.includes(name)}
        onTap={() => state.toggleDisplay(name)}
      />
    ))}
  </>
))

const Chosen = observer(({ state }: StateProps) => {
  const point = (event: PointerEvent) => {
    const node =
      event.target instanceof Element ? event.target.closest<HTMLElement>('[data-node]:not([data-node=""])') : null
    state.pointAt(node ? `${node.dataset.node} · ${node.offsetWidth} × ${node.offsetHeight}` : '')
  }
  return (
    <section className="displays" data-names={state.showsNames} onPointerMove={state.showsNames ? point : undefined}>
      {state.shownDisplays.map(name => (
        <Display key={name} name={name}>
          <LayoutInDisplay key={state.chosen + state.theme} path={state.chosen} samples={state.hasSamples} />
        </Display>
      ))}
    </section>
  )
})

function Display({ name, children }: { name: DisplayName; children: ReactNode }) {
  const ratio = displays[name].width / displays[name].height
  return (
    <div className="display" style={{ aspectRatio: ratio, '--ratio': ratio }}>
      {children}
    </div>
  )
}

const Overview = observer(({ state }: StateProps) => (
  <section className="overview">
    {state.foundLayouts.map(path => (
      <button key={path} type="button" onClick={() => state.choose(path)}>
        <InSight>
          <LayoutInDisplay path={path} />
        </InSight>
        {shortName(path)}
      </button>
    ))}
  </section>
))

/** Builds a layout when it comes into sight, as hundreds of screens at once are too many for any computer. */
function InSight({ children }: { children: ReactNode }) {
  const element = useRef<HTMLDivElement>(null)
  const [seen, setSeen] = useState(false)
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => setSeen(entry?.isIntersecting ?? false), { rootMargin: '50%' })
    if (element.current) watch.observe(element.current)
    return () => watch.disconnect()
  }, [])
  return (
    <div ref={element} className="display thumbnail" inert>
      {seen && children}
    </div>
  )
}

export default screen(LayoutGalleryPage, LayoutGalleryScreen)
