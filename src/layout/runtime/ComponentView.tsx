/*
 * Shows an animated component by its name. The effect loads the file, createController turns it
 * into a controller in its first state, and the view draws nothing until there is one.
 */
import { useEffect, useState } from 'react'
import { debugLog } from '@/platform/log'
import type { ComponentName } from '../layoutNames'
import type { Json } from '../model/jsonFields'
import { animationJsonLoader, componentPath } from './AnimationJsonLoader'
import { FigmaAnimationModel } from './FigmaAnimationModel'
import { FigmaAnimationView, type FigmaAnimationViewProps } from './FigmaAnimationView'
import { LayoutController } from './LayoutController'

interface ComponentViewProps extends Omit<FigmaAnimationViewProps, 'controller'> {
  component: ComponentName
}

/** An animated component by its name. What can't be loaded or read leaves the box empty. */
export function ComponentView({ component, ...callbacks }: ComponentViewProps) {
  const [controller, setController] = useState<LayoutController>()
  useEffect(() => {
    // Loading can outlast the component or its name. The cleanup clears this flag, so a late
    // answer for an earlier name can't replace the current controller.
    let wanted = true
    animationJsonLoader.load(componentPath(component)).then(
      json => wanted && setController(createController(json)),
      error => debugLog(`Failed to load animation: ${error}`),
    )
    return () => {
      wanted = false
    }
  }, [component])
  return controller ? <FigmaAnimationView controller={controller} {...callbacks} /> : null
}

/** The component in its first state; the nested ones must have been loaded. */
export function createController(json: Json): LayoutController | undefined {
  // Errors from reading the model and from entering its first state both end here, so the caller
  // gets undefined and not an exception.
  try {
    const controller = new LayoutController(FigmaAnimationModel.parse(json))
    controller.switchState(controller.model.variantOptions[0] ?? '')
    return controller
  } catch (error) {
    debugLog(`Failed to create animation model: ${error}`)
    return undefined
  }
}
