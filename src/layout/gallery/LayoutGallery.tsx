import './gallery.css'
import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, type PointerEvent, useEffect, useRef, useState } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutTree } from '../build/LayoutScreen'
import { cachedLayout, loadLayoutByName } from '../build/loadLayout'
import type { LayoutNode } from '../model/LayoutNode'
import { shortName } from './assetPaths'
import { type DisplayName, displays, LayoutGalleryState } from './LayoutGalleryState'

interface Shown {
  state: LayoutGalleryState
}

/** Every layout file, for whoever draws: a tap shows it as it is on a tablet and on phones. */
function LayoutGallery({ state }: Shown) {
  if (state.args.layout) return <Layout path={state.chosen} texts={state.args.texts} />
  const keys = (event: KeyboardEvent) => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    if (!step) return
    event.preventDefault()
    state.step(step)
  }
  return (
    <main className="gallery" onKeyDown={keys}>
      <header>
        <button
          type="button"
          className="chip way-back"
          aria-label="返回"
          onClick={() => state.back() || popCurrentPage()}
        >
          ‹
        </button>
        <h1>Figma组件示例</h1>
        <span className="pointed">{state.pointedAt || (state.chosen && shortName(state.chosen))}</span>
        {Object.keys(displays).map(name => (
          <DisplayChoice key={name} state={state} name={name as DisplayName} />
        ))}
        <Switch on={state.showsNames} label="节点" toggle={() => (state.showsNames = !state.showsNames)} />
      </header>
      <nav>
        <input
          type="search"
          placeholder={`${state.layouts.length}`}
          aria-label="搜索"
          value={state.search}
          onChange={event => (state.search = event.target.value)}
        />
        {state.found.map(path => (
          <button
            key={path}
            type="button"
            className="layout-name"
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

const DisplayChoice = observer(({ state, name }: Shown & { name: DisplayName }) => {
  const on = state.shown.includes(name)
  const toggle = () => {
    const rest = state.shown.filter(other => other !== name)
    state.shown = on ? (rest.length ? rest : state.shown) : [...state.shown, name]
  }
  return <Switch on={on} label={name} toggle={toggle} />
})

function Switch({ on, label, toggle }: { on: boolean; label: string; toggle: () => void }) {
  return (
    <button type="button" className="chip" aria-pressed={on} onClick={toggle}>
      {label}
    </button>
  )
}

const Chosen = observer(({ state }: Shown) => {
  const point = (event: PointerEvent) => {
    const node = event.target instanceof HTMLElement ? event.target.closest<HTMLElement>('[data-node]') : null
    state.pointedAt = node ? `${node.dataset.node} · ${node.offsetWidth} × ${node.offsetHeight}` : ''
  }
  return (
    <section className="displays" data-names={state.showsNames} onPointerMove={state.showsNames ? point : undefined}>
      {state.shown.map(name => (
        <Display key={name} name={name} path={state.chosen} />
      ))}
    </section>
  )
})

const Overview = observer(({ state }: Shown) => (
  <section className="overview">
    {state.found.map(path => (
      <button key={path} type="button" onClick={() => state.choose(path)}>
        <InSight>
          <Display name="16:9" path={path} />
        </InSight>
        {shortName(path)}
      </button>
    ))}
  </section>
))

/** Hundreds of screens at once are too many even for a desk: each is built when it comes into sight. */
function InSight({ children }: { children: React.ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  const [seen, setSeen] = useState(false)
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => setSeen(entry?.isIntersecting ?? false), { rootMargin: '50%' })
    if (place.current) watch.observe(place.current)
    return () => watch.disconnect()
  }, [])
  return (
    <div ref={place} className="in-sight">
      {seen && children}
    </div>
  )
}

function Display({ name, path }: { name: DisplayName; path: string }) {
  const { width, height } = displays[name]
  return (
    <div className="display" style={{ aspectRatio: `${width} / ${height}`, flexGrow: width }}>
      <Layout key={path} path={path} display={displays[name]} />
    </div>
  )
}

/** A screen fills its display; a card or a row stands in the middle, as large as it would be there. */
function Layout({
  path,
  texts,
  display = displays['16:9'],
}: {
  path: string
  texts?: Record<string, string>
  display?: { width: number; height: number }
}) {
  const [tree, setTree] = useState<LayoutNode | undefined>(cachedLayout(path))
  const [failure, setFailure] = useState('')
  useEffect(() => {
    loadLayoutByName(path).then(setTree, error => setFailure(`${error}`))
  }, [path])
  if (!tree) return failure ? <p className="failure">{failure}</p> : null
  const isScreen = tree.height >= 1000 && tree.width >= 1500
  const size = isScreen
    ? { width: '100%', height: '100%' }
    : { width: `${(tree.width / display.width) * 100}%`, height: `${(tree.height / display.height) * 100}%` }
  return (
    <div className="layout-place" style={size}>
      <LayoutTree tree={tree} name={shortName(path)} texts={texts} fit={isScreen ? 'fitHeight' : 'contain'} />
    </div>
  )
}

export default screen(LayoutGalleryState, LayoutGallery)
