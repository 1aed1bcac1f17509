import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import subsetFont from 'subset-font'
import { build } from 'vite'
import { type Svg, svgDocument } from '../art'
import { putFile } from '../putFile'

export interface Drawing {
  /** The size at which the drawing is shown. */
  width: number
  height: number
  svg: Svg
}

/** The folders of the games, by the names with which the app opens them. */
const games = { xst: 'riverRide', card_game: 'cardGame', card_box: 'cardBox' }
const here = import.meta.dirname
const folder = 'assets/x/builds'

/** Builds each game as one page without any other file, as games from outside come too. */
export async function buildGames(publicFolder: string): Promise<void> {
  const pages = new Map<string, string>()
  for (const game of new Set(Object.values(games))) pages.set(game, await pageOf(game))
  const list: Record<string, { file: string; fileHash: string }> = {}
  for (const [name, game] of Object.entries(games)) {
    const page = pages.get(game) ?? ''
    list[name] = { file: `${game}.html`, fileHash: createHash('md5').update(page).digest('hex') }
  }
  for (const [game, page] of pages) await putFile(join(publicFolder, folder, `${game}.html`), Buffer.from(page))
  await putFile(join(publicFolder, folder, 'list.json'), Buffer.from(JSON.stringify(list)))
}

async function pageOf(game: string): Promise<string> {
  const { art, cardLetters = '' }: { art: Record<string, Drawing>; cardLetters?: string } = await import(
    `./${game}/art.ts`
  )
  const [script, ownStyle, common, drawings] = await Promise.all([
    bundle(join(here, game, 'main.ts')),
    readFile(join(here, game, 'style.css'), 'utf8'),
    readFile(join(here, 'common.css'), 'utf8'),
    Promise.all(Object.entries(art).map(async ([name, drawing]) => `--${name}:url(${await packed(drawing)})`)),
  ])
  const letters = await lettersFor((await readFile(join(here, game, 'main.ts'), 'utf8')) + cardLetters)
  return `<style>${letters}:root{${drawings.join(';')}}${common}${ownStyle}</style><main></main><script>${script.replaceAll('</script', '<\\/script')}</script>`
}

async function bundle(entry: string): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: { write: false, target: 'chrome107', lib: { entry, formats: ['iife'], name: 'game' } },
  })
  const [first] = Array.isArray(result) ? result : [result]
  const chunk = first && 'output' in first ? first.output[0] : undefined
  if (chunk?.type !== 'chunk') throw new Error(`${entry} gives no script`)
  return chunk.code
}

/** A drawing as a data address, half as large as it is shown: this is enough for things that move. */
async function packed({ width, height, svg }: Drawing): Promise<string> {
  const small = sharp(Buffer.from(svgDocument(width, height, svg))).resize(Math.ceil(width / 2))
  return `data:image/webp;base64,${(await small.webp({ quality: 76, effort: 5 }).toBuffer()).toString('base64')}`
}

/** The size in bytes of a font with none of the wanted characters in it. Browsers refuse such a font. */
const emptyFont = 600

/** CSS with the app's fonts, for the characters that a game needs. */
async function lettersFor(texts: string): Promise<string> {
  const chinese = [...new Set(texts.match(/[\u3000-\u9fff]/g))].join('')
  const latin = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join('')
  const face = async (family: string, file: string, letters: string) => {
    const font = await subsetFont(await readFile(join(here, '../fonts', file)), letters, { targetFormat: 'woff2' })
    if (font.length < emptyFont) return ''
    return `@font-face{font-family:"${family}";src:url(data:font/woff2;base64,${font.toString('base64')})}`
  }
  const faces = await Promise.all([
    face('Rounded', 'rounded-latin-bold.woff2', latin),
    // The app has the characters that its screens show in a file of their own.
    face('Chinese', 'rounded-shown-bold.woff2', chinese),
    face('Chinese More', 'rounded-common-bold.woff2', chinese),
    face('Show', 'show.woff2', latin),
  ])
  return faces.join('')
}
