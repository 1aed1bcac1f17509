import { isObject } from '@/core/net/parseJson'
import { number, required } from './jsonFields'

/** A colour: red, green and blue from 0 to 255, alpha from 0 to 1. */
export interface Colour {
  red: number
  green: number
  blue: number
  alpha: number
}

export const black: Colour = { red: 0, green: 0, blue: 0, alpha: 1 }
export const transparent: Colour = { red: 0, green: 0, blue: 0, alpha: 0 }

export function colourFromArgb(argb: number): Colour {
  return { red: (argb >>> 16) & 255, green: (argb >>> 8) & 255, blue: argb & 255, alpha: (argb >>> 24) / 255 }
}

/** Reads a colour. A whole number is ARGB; an object has its parts from 0 to 1. */
export function colorFromJson(value: unknown): Colour | undefined {
  if (typeof value === 'number') return Number.isInteger(value) ? colourFromArgb(value) : undefined
  if (!isObject(value)) return undefined
  const part = (key: string) => Math.round(required(value, key, number) * 255) & 255
  return { red: part('r'), green: part('g'), blue: part('b'), alpha: required(value, 'a', number) }
}

export function withAlpha(colour: Colour, alpha: number): Colour {
  return { ...colour, alpha }
}

export function cssColour({ red, green, blue, alpha }: Colour): string {
  return alpha >= 1 ? `rgb(${red},${green},${blue})` : `rgba(${red},${green},${blue},${alpha})`
}
