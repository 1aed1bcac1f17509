/** What other rooms use of the layout engine. */
export { type NodeBindings, type NodeText, setNodeTexts } from './build/bindNodes'
export { type LayoutFit, LayoutScreen, type LayoutScreenProps, LayoutTree } from './build/LayoutScreen'
export { layoutPath, loadLayoutByName, preloadLayouts } from './build/loadLayout'
export { TapScaleButton } from './build/TapScaleButton'
export { findNodeByName, findNodeByPath } from './model/findNode'
export type { LayoutNode } from './model/LayoutNode'
export { NodeChangeCounter } from './model/NodeChangeCounter'
