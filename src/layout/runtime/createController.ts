import { debugLog } from '@/platform/log'
import type { Json } from '../model/jsonFields'
import { FigmaAnimationModel } from './FigmaAnimationModel'
import { LayoutController } from './LayoutController'

/** The controller of a component in its first state; the nested components must have been loaded. */
export function createController(json: Json): LayoutController | undefined {
  try {
    const controller = new LayoutController(FigmaAnimationModel.parse(json))
    controller.switchState(controller.model.variantOptions[0] ?? '')
    return controller
  } catch (error) {
    debugLog(`Failed to create animation model: ${error}`)
    return undefined
  }
}
