import type { ReactNode } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import type { LayoutNode } from '../model/LayoutNode'
import { buildReplacedImage } from './buildReplacedImage'
import { cssRadius, fillStyleName } from './decoration'
import { ImageCheckBox } from './ImageCheckBox'
import { designWidth, placement, sized } from './placement'
import { CenteredTitle, StyledButton, type StyledButtonKind } from './StyledButton'
import { styleClass } from './styleClass'
import { tapTarget } from './tapTarget'

/** Builds a node whose name asks for a ready-made view. Gives nothing for all others, which are drawn as designed. */
export function buildNamedComponent(node: LayoutNode): ReactNode | undefined {
  const { name, textOverride } = node
  if (name.startsWith('img_') || name.startsWith('btn_')) return buildReplacedImage(node, node.picture ?? name)
  if (name === 'label') return wrapInFrame(node, <CenteredTitle>{textOverride ?? node.text?.characters}</CenteredTitle>)
  if (!name.startsWith('comp_')) return undefined

  const rest = name.slice('comp_'.length)
  if (rest.startsWith('image_')) return buildReplacedImage(node, node.picture ?? rest)
  if (rest.includes('btn_back')) return buildBackButton(node, rest)
  if (rest.startsWith('btnu_')) return buildButton(node, rest.slice('btnu_'.length), undoneKind(node))
  if (rest.startsWith('btn_')) return buildButton(node, rest.slice('btn_'.length), kindByWidth(node))
  if (rest.startsWith('checkbox')) return buildCheckBox(node, rest)
  return undefined
}

/** A box of the node's size around a view that isn't drawn from the design. */
function wrapInFrame(node: LayoutNode, view: ReactNode): ReactNode {
  const radius = cssRadius(node)
  const css = placement(node) + sized(node) + (radius ? `border-radius:${radius};overflow:clip;` : '')
  return (
    <div data-node={node.name} className={`framed ${styleClass(css)}`}>
      {view}
    </div>
  )
}

/** A back button. Where the screen has bound no tap to it, it closes the page. */
function buildBackButton(node: LayoutNode, picture: string): ReactNode {
  const tap = tapTarget(() => (node.tapHandler ? node.tapHandler(node) : popCurrentPage()), { label: '返回' })
  return wrapInFrame(
    node,
    <div
      {...tap}
      className={`picture back-button ${tap.className}`}
      style={{ backgroundImage: `url("/assets/x/images/figmas/${picture}.png")` }}
    />,
  )
}

const near = (width: number, wanted: number) => Math.abs(width - wanted) <= 10

function kindByWidth(node: LayoutNode): StyledButtonKind {
  const width = designWidth(node)
  if (near(width, 480)) return 'short'
  if (near(width, 658)) return 'medium'
  return near(width, 310) ? 'little' : 'longText'
}

function undoneKind(node: LayoutNode): StyledButtonKind {
  return node.text?.textStyleName === '大号文字_细' && !near(designWidth(node), 480) ? 'longText' : 'unDone'
}

function buildButton(node: LayoutNode, label: string, kind: StyledButtonKind): ReactNode {
  return wrapInFrame(
    node,
    <StyledButton
      kind={kind}
      label={node.textOverride ?? label}
      onTap={() => node.tapHandler?.(node)}
      height={node.height}
      colorName={fillStyleName(node)}
      opacity={node.opacity}
    />,
  )
}

function buildCheckBox(node: LayoutNode, rest: string): ReactNode {
  const shape = rest.split('_')[1] === 'circle' ? 'circle' : 'rectangle'
  return wrapInFrame(
    node,
    <ImageCheckBox
      shape={shape}
      colorName={fillStyleName(node) ?? (shape === 'circle' ? 'text/brown' : 'qswz&qipao')}
      label={node.textOverride ?? node.name}
      onChange={checked => node.tapHandler?.(node, checked)}
    />,
  )
}
