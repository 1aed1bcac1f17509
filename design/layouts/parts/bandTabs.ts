import { picture } from '../../art'
import { box, drawn, frame, text } from '../../kit'

const bands = [
  { label: '启蒙', thing: 'cherry-blossom' },
  { label: 'Starters', thing: 'sunflower' },
  { label: 'Movers', thing: 'maple-leaf' },
  { label: 'Flyers', thing: 'snowflake' },
] as const

/** The tabs for the bands of levels at the left edge, each with something that grows or falls in its season. */
export const bandTabs = <const Name extends string>(names: readonly [Name, Name, Name, Name]) =>
  bands.map((band, index) => bandTab(names[index] ?? names[0], band, index))

/** One tab. The chosen one comes further out of the edge. */
function bandTab<const Name extends string>(name: Name, { label, thing }: (typeof bands)[number], index: number) {
  const icon = { width: 108, height: 108 }
  const face = (width: number, chosen: boolean) => [
    box({
      x: -80,
      width: width + 80,
      height: 202,
      radius: 48,
      fill: chosen ? 'paper' : '#FCE5B8',
      lip: { height: 14, color: chosen ? 'greenLip' : 'tanLip' },
      ...(chosen && { border: { width: 12, color: 'lime' } }),
    }),
    frame({ x: width - 158, y: 20, ...icon }, [
      drawn(`img_band_${thing.replace('-', '_')}`, { x: 0, y: 0, ...icon }, picture(thing, 54, 54, 108)),
    ]),
    text(label, { x: width - 104, y: 160, align: 'middle', style: '小号文字_粗' }),
  ]
  return frame({ name, x: 0, y: 206 + index * 248, height: 216, width: 300 }, [
    frame({ name: `${name}_plain` as const, width: 216, height: 216 }, face(216, false)),
    frame({ name: `${name}_chosen` as const, width: 300, height: 216, hidden: true }, face(300, true)),
  ])
}
