import { AppState } from '@/core/startup/AppState'
import { debugLog } from '@/platform/log'
import { type Colour, colourFromArgb, withAlpha } from './colours'

/** The designers' named colours, as ARGB. A name with "/" is a group and its variant, a colour theme. */
export const DesignColorTable: Readonly<Record<string, number>> = {
  测试色: 0x00000000,
  transparent: 0x00000000,
  'qswz&qipao': 0xfff9f3e8,
  按钮色: 0xfffd7f01,
  '1辅助色': 0xffde391c,
  '2辅助色': 0xffde531c,
  '3辅助色': 0xfffaa61f,
  '4辅助色': 0xffffcf33,
  '5辅助色': 0xff5a7f04,
  '6辅助色': 0xffd3771a,
  '7辅助色': 0xff4e9622,
  '8辅助色': 0xff7aba53,
  '9辅助色': 0xffe0bd88,
  '10辅助色': 0xfff9efdf,
  '11辅助色': 0xff774019,
  '12辅助色': 0xffffffff,
  '13辅助色': 0xff74ad09,
  'text/brown': 0xff5b2b19,
  'text/blue': 0xff134370,
  'text/pink': 0xff682037,
  '蒙版黑色5%': 0x0d000000,
  '蒙版黑色10%': 0x1a000000,
  '蒙版黑色20%': 0x33000000,
  '蒙板黑色50%': 0x80000000,
  '蒙版黑色60%': 0x99000000,
  '蒙版白色20%': 0x33ffffff,
  'card/brown': 0xfffbf6ed,
  'card/blue': 0xffe2f2f0,
  'card/pink': 0xfff6e0dd,
  'bgcolor/brown': 0xff774019,
  'bgcolor/Course_Cover': 0xff774019,
  'bgcolor/blue': 0xff457fb7,
  'bgcolor/pink': 0xffdf91c5,
  'bgcolor/Cozy_Living_Room': 0xffd9d9d9,
  'bgcolor/Happy_Farm': 0xffd9d9d9,
  'bgcolor/Beach_Holiday': 0xffd9d9d9,
  'bgcolor/Birthday_Party': 0xffd9d9d9,
  'bgcolor/Undersea_World': 0xffd9d9d9,
  'bgcolor/Magic_Library': 0xffd9d9d9,
  'bgcolor/Sky_Castle': 0xffd9d9d9,
  'bgcolor/Toy_Store': 0xffd9d9d9,
  'bgcolor/Animal_Park': 0xffd9d9d9,
}

const colours = new Map(Object.entries(DesignColorTable).map(([name, argb]) => [name, colourFromArgb(argb)]))

let triedOn: string | undefined

/** Tries on another colour theme, for developers; without one, the child's own holds again. */
export function setColourTheme(theme?: string): void {
  triedOn = theme
}

/** The colour theme, which has the name of the wallpaper that the child has chosen. */
export const currentColourTheme = () => triedOn ?? AppState.instance.storeSettings?.themeBackground?.nameEn ?? 'brown'

/** The name of a colour in the current theme: a grouped name gets the theme's variant. */
function normaliseColorStyleName<Name extends string | undefined>(name: Name): Name | string {
  return name?.includes('/') ? `${name.slice(0, name.indexOf('/'))}/${currentColourTheme()}` : name
}

/** The colour of a layout node's fill, in the current colour theme. */
export function designColorByName(name: string | undefined): Colour | undefined {
  if (name === undefined) return undefined
  return colours.get(normaliseColorStyleName(name)) ?? colours.get(name)
}

/** The colour of exactly this name. */
export function designColor(name: string, opacity = 1): Colour | undefined {
  const colour = colours.get(name)
  if (!colour) {
    debugLog(`未找到颜色 ${name} 需要检查figma styles`)
    return undefined
  }
  return withAlpha(colour, Math.ceil(Math.round(colour.alpha * 255) * opacity) / 255)
}

export function exactDesignColor(name: string | undefined): Colour | undefined {
  return name === undefined ? undefined : colours.get(name)
}
