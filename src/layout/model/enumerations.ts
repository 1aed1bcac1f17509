/** The kinds that design files speak of, in the order in which they are matched. */
export const figmaNodeTypes = [
  'VECTOR',
  'GROUP',
  'STAR',
  'FRAME',
  'TEXT',
  'COMPONENT',
  'INSTANCE',
  'ELLIPSE',
  'RECTANGLE',
  'UNKNOWN',
] as const
export type FigmaNodeType = (typeof figmaNodeTypes)[number]

/** How a node moves by itself: see `life/lives.ts`. */
export const lives = ['breathes', 'peeks', 'blinks', 'floats', 'leans', 'drifts', 'beats', 'calls'] as const
export type Life = (typeof lives)[number]

export const figmaConstraintTypes = [
  'TOP',
  'CENTER',
  'BOTTOM',
  'LEFT',
  'RIGHT',
  'SCALE',
  'STRETCH',
  'LEFT_RIGHT',
  'TOP_BOTTOM',
] as const
export type FigmaConstraintType = (typeof figmaConstraintTypes)[number]

export const figmaEffectTypes = ['DROP_SHADOW', 'INNER_SHADOW', 'LAYER_BLUR', 'BACKGROUND_BLUR'] as const
export type FigmaEffectType = (typeof figmaEffectTypes)[number]

export const figmaPaintTypes = [
  'SOLID',
  'GRADIENT_LINEAR',
  'GRADIENT_RADIAL',
  'GRADIENT_ANGULAR',
  'GRADIENT_DIAMOND',
  'IMAGE',
  'EMOJI',
  'VIDEO',
  'PATTERN',
  'NONE',
] as const
export type FigmaPaintType = (typeof figmaPaintTypes)[number]

export const figmaScaleModes = ['FILL', 'FIT', 'TILE', 'STRETCH'] as const
export type FigmaScaleMode = (typeof figmaScaleModes)[number]

export const maskTypes = ['alpha', 'vector', 'luminance'] as const
export type MaskType = (typeof maskTypes)[number]

export const figmaTriggerTypes = [
  'NONE',
  'ON_CLICK',
  'MOUSE_UP',
  'MOUSE_DOWN',
  'MOUSE_CANCEL',
  'AFTER_TIMEOUT',
  'ON_HOVER',
  'ON_PRESS',
] as const
export type FigmaTriggerType = (typeof figmaTriggerTypes)[number]

export const figmaEasings = [
  'LINEAR',
  'EASE_IN',
  'EASE_OUT',
  'EASE_IN_OUT',
  'EASE_IN_BACK',
  'EASE_OUT_BACK',
  'EASE_IN_OUT_BACK',
  'CUSTOM_CUBIC_BEZIER',
  'QUICK',
  'GENTLE',
  'BOUNCY',
  'SLOW',
  'CUSTOM_SPRING',
  'UNKNOWN',
] as const
export type FigmaEasing = (typeof figmaEasings)[number]

/** Finds a member by its exact name; gives the fallback where there is none. */
export function matchFigmaEnum<Member extends string>(
  members: readonly Member[],
  value: unknown,
  fallback: Member,
): Member {
  return members.find(member => member === value) ?? fallback
}
