import './gallery.css'
import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { FigmaAnimationView } from '../runtime/FigmaAnimationView'
import { shortName } from './assetPaths'
import { FigmaAnimationDemoPage } from './FigmaAnimationDemoPage'
import { ImageButton } from './ImageButton'

interface StateProps {
  state: FigmaAnimationDemoPage
}

/** The page with every animated component, which can be pressed, played and seen in each of its states. */
function FigmaAnimationDemoScreen({ state }: StateProps) {
  return (
    <main className="gallery">
      <header>
        <ImageButton label="‹ 返回" onTap={() => popCurrentPage()} />
        <h1>Figma动画示例</h1>
        <span className="pointed" />
        <ImageButton label="▶ 播放" onTap={state.play} />
        <ImageButton label="↺ 重置" onTap={state.reset} />
      </header>
      <nav aria-label="选择动画文件">
        <h2>选择动画文件</h2>
        {state.files.map(path => (
          <button key={path} type="button" aria-current={path === state.chosen} onClick={() => state.choose(path)}>
            {shortName(path)}
          </button>
        ))}
      </nav>
      <section className="component">
        <Variants state={state} />
        <div className="component-room">
          <Component state={state} />
        </div>
      </section>
    </main>
  )
}

const Variants = observer(({ state }: StateProps) => (
  <p className="variants">
    <span>当前变体: {state.currentVariant}</span>
    {state.controller?.model.variantOptions.map(variant => (
      <ImageButton
        key={variant}
        label={variant}
        selected={variant === state.currentVariant}
        onTap={() => state.show(variant)}
      />
    ))}
    {state.playing && <span>状态: 播放中...</span>}
  </p>
))

const Component = observer(({ state: { controller, dress } }: StateProps) => {
  if (!controller) return null
  const { width, height } = controller.model.currentRoot
  return (
    <div style={{ aspectRatio: `${width} / ${height}`, width: `min(100cqw, ${(100 * width) / height}cqh)` }}>
      <FigmaAnimationView key={controller.model.variantOptions.join()} controller={controller} onReady={dress} />
    </div>
  )
})

export default screen(FigmaAnimationDemoPage, FigmaAnimationDemoScreen)
