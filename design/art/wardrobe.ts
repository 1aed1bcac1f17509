import type { Svg } from './svg'

/** Colours in place of others: the same girl or boy in other clothes is somebody else. */
export type Clothes = Readonly<Record<string, string>>

export const dressed = (drawing: Svg, clothes: Clothes): Svg =>
  drawing.replaceAll(/#[\da-f]{6}/gi, color => clothes[color.toLowerCase()] ?? color)

/** What the girl and the boy of the stories wear themselves: hair, its shade and light, clothes, sleeves. */
const own = {
  girl: ['#4b3534', '#362526', '#765653', '#ef8088', '#d5646f', '#ffd88c', '#efba62'],
  jim: ['#74452d', '#5a3321', '#94603f', '#f5bb3a', '#dc9926', '#ef9643', '#d1782b'],
} as const

const hair = [
  ['#8A5330', '#6B3E22', '#A9704A'],
  ['#3E2E2C', '#2C2020', '#6A504C'],
  ['#4B3534', '#362526', '#765653'],
  ['#A8683A', '#875029', '#C5875A'],
]
const tops = [
  ['#5FA99C', '#4A8C80', '#FFF0DC', '#F3D9BD'],
  ['#5B9DB8', '#47829B', '#8CC3D8', '#6CA8C0'],
  ['#F2B13C', '#D8942A', '#FFF0DC', '#F3D9BD'],
  ['#D9694B', '#B95238', '#F08F74', '#D77557'],
  ['#8D6BA0', '#745487', '#C9B2D6', '#AE93BE'],
  ['#7FA650', '#67893D', '#F7E3A4', '#E3C97E'],
]

/** A dozen girls and a dozen boys, no two alike. */
export function clothesOf(body: keyof typeof own, index: number): Clothes {
  const colours = [...(hair[index % hair.length] ?? []), ...(tops[Math.floor(index / 2) % tops.length] ?? [])]
  return Object.fromEntries(own[body].map((color, at) => [color, colours[at] ?? color]))
}
