/*
 * Builds the gem store's list of products from four short tables, one for each kind. Each table's
 * rows are mapped to full products, with picture paths and ids derived from the row. Ids start at
 * 101 for music, 201 for partners and 301 for wallpapers, and follow the position in the table;
 * those of shields follow the size of the pack.
 */
import { themes } from '../../design/art'

export const productKinds = ['BACKGROUND_MUSIC', 'RHYTHM_PARTNER', 'SHIELD', 'THEME_BACKGROUND'] as const
export type ProductKind = (typeof productKinds)[number]

/** Something in the gem store. What every child has from the beginning costs nothing. */
export interface Product {
  productId: number
  kind: ProductKind
  name: string
  nameEn?: string
  /** The name of the product's picture among the resources. */
  cover: string
  /**
   * Also 0 for what the challenge brings, so look at isContStudyGift before taking 0 to mean that
   * every child has it.
   */
  gemCost: number
  /** True for what only the challenge brings, piece by piece. */
  isContStudyGift?: boolean
  fullAudioUrl?: string
  difficultyLevel?: number
  sex?: string
  /** How many shields a pack has. */
  amount?: number
}

/**
 * The position sets the id: the first row is 101, the sixth 106. A row put in between would shift
 * the ids of those after it, here as in the partners and wallpapers.
 */
const tracks = [
  ['快乐小鼓', 'beat-drum', 1, 0],
  ['熊猫打鼓', 'beat-panda', 2, 0],
  ['椰子海滩', 'beat-steel', 2, 300],
  ['爵士小猫', 'beat-cat', 3, 300],
  ['机器人跳格子', 'beat-robot', 4, 500],
  ['火箭加油', 'beat-rocket', 5, 500],
] as const

/**
 * The last column is a price in gems, or 'puzzle' for a partner that gems don't buy.
 */
const partners = [
  ['聪明小团獭', 'otter', 'boy', 0],
  ['机灵小狐狸', 'fox', 'boy', 0],
  ['蹦蹦兔', 'rabbit', 'girl', 500],
  ['摇摆猴', 'monkey', 'boy', 500],
  ['森林公主', 'princess', 'girl', 'puzzle'],
  ['魔法小团獭', 'witch', 'girl', 'puzzle'],
  ['海盗小团獭', 'pirate', 'boy', 'puzzle'],
] as const

/**
 * Each name has to be a key of themes, which gives the displayed name.
 */
const wallpapers = [
  ['Magic_Library', 0],
  ['Cozy_Living_Room', 300],
  ['Undersea_World', 300],
  ['Happy_Farm', 300],
  ['Beach_Holiday', 300],
  ['Birthday_Party', 300],
  ['Sky_Castle', 500],
  ['Toy_Store', 500],
  ['Animal_Park', 500],
] as const

/**
 * Amount and price. The amount makes the id, so 10 shields are 410, and no amount may come twice.
 */
const shieldPacks = [
  [1, 200],
  [3, 550],
  [5, 880],
  [10, 1600],
] as const

/** All products of the gem store. */
export const products: readonly Product[] = [
  ...tracks.map(([name, file, difficultyLevel, gemCost], index) => ({
    kind: 'BACKGROUND_MUSIC' as const,
    productId: 101 + index,
    nameEn: file,
    cover: `store/${file}.webp`,
    fullAudioUrl: `assets/x/music/${file}.mp3`,
    name,
    difficultyLevel,
    gemCost,
  })),
  ...partners.map(([name, nameEn, sex, cost], index) => ({
    kind: 'RHYTHM_PARTNER' as const,
    productId: 201 + index,
    cover: `store/${nameEn}.webp`,
    gemCost: cost === 'puzzle' ? 0 : cost,
    isContStudyGift: cost === 'puzzle',
    name,
    nameEn,
    sex,
  })),
  ...wallpapers.map(([nameEn, gemCost], index) => ({
    kind: 'THEME_BACKGROUND' as const,
    productId: 301 + index,
    name: themes[nameEn].name,
    cover: `themes/${nameEn}.webp`,
    nameEn,
    gemCost,
  })),
  ...shieldPacks.map(([amount, gemCost]) => ({
    kind: 'SHIELD' as const,
    productId: 400 + amount,
    name: `连学护盾X${amount}`,
    cover: `store/shields-${amount}.webp`,
    amount,
    gemCost,
  })),
]
