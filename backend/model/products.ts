/** What children choose for their games. Until there is a gem store, all of it is theirs. */
const tracks = [
  ['快乐小鼓', 'beat-drum', 1],
  ['熊猫打鼓', 'beat-panda', 2],
  ['椰子海滩', 'beat-steel', 2],
  ['爵士小猫', 'beat-cat', 3],
  ['机器人跳格子', 'beat-robot', 4],
  ['火箭加油', 'beat-rocket', 5],
] as const

const partners = [
  ['聪明小团獭', 'otter', 'boy'],
  ['机灵小狐狸', 'fox', 'boy'],
  ['蹦蹦兔', 'rabbit', 'girl'],
  ['摇摆猴', 'monkey', 'boy'],
  ['森林公主', 'princess', 'girl'],
  ['魔法小团獭', 'witch', 'girl'],
  ['海盗小团獭', 'pirate', 'boy'],
] as const

export type ProductKind = 'BACKGROUND_MUSIC' | 'RHYTHM_PARTNER'

export const products = [
  ...tracks.map(([name, file, difficultyLevel], index) => ({
    kind: 'BACKGROUND_MUSIC' as const,
    productId: 101 + index,
    name,
    nameEn: file,
    cover: `${file}.webp`,
    fullAudioUrl: `assets/x/music/${file}.mp3`,
    difficultyLevel,
  })),
  ...partners.map(([name, nameEn, sex], index) => ({
    kind: 'RHYTHM_PARTNER' as const,
    productId: 201 + index,
    name,
    nameEn,
    cover: `${nameEn}.webp`,
    sex,
  })),
]

export const productById = (kind: ProductKind, id: number | undefined) =>
  products.find(product => product.kind === kind && product.productId === id)
