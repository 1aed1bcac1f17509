import type { Account } from './account'
import { has } from './ledger'

/** Real things that coins buy. */
export interface Goods {
  id: number
  name: string
  description: string
  coverImage: string
  /** Its price in coins. */
  score: number
  /** How many other children have got it. */
  taken: number
  isNew: boolean
  isRepeatable: boolean
}

const all = [
  ['小团獭玩偶', '软软的，陪你一起读书', 'otter', 1200, 326],
  ['蜡笔套装', '12色，好握不易断', 'crayon', 600, 518],
  ['轻便书包', '减负护脊，适合1-3年级', 'backpack', 2400, 97],
  ['英文故事书', '10个睡前小故事', 'open-book', 800, 241],
] as const

export const goods: readonly Goods[] = all.map(([name, description, drawing, score, taken], index) => ({
  id: 501 + index,
  coverImage: `goods-${drawing}.webp`,
  isNew: index === 0,
  // All goods but the story book can be bought again: a second one would be the same.
  isRepeatable: drawing !== 'open-book',
  name,
  description,
  score,
  taken,
}))

export const goodsById = (id: number): Goods | undefined => goods.find(item => item.id === id)

export const goodsFor = (child: Account) =>
  goods.map(({ taken, ...item }) => ({
    ...item,
    exchangedNum: taken + child.ledger.filter(entry => entry.item === item.id).length,
    isExchanged: has(child, item.id),
  }))
