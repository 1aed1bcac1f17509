import { execFileSync } from 'node:child_process'
import { readFile, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { areaList } from '@vant/area-data'
import subsetFont from 'subset-font'
import { mergeFonts } from './mergeFonts'

/**
 * Makes the fonts in this folder: `npx tsx design/fonts/make.ts`. The characters that the app shows today are in one
 * small file for each weight, and all other common ones in a second. The browser loads a file when a page needs a
 * character of it.
 */
const here = import.meta.dirname
const weights = { medium: 500, bold: 700 }

// The legal agreements aren't among these: few people read them, and can wait for the rarer characters.
const shown = lettersOf('src', 'design/layouts', 'design/language', 'backend/web')
// Lessons, and the names of places and schools, may need rarer characters: 草莓, 深圳, 东莞.
const lessons = lettersOf('backend')
const places = lettersIn(JSON.stringify(areaList))
// The real names of children, where they aren't common characters: 梓萱, 昊, 婷.
const names = lettersIn(`
  婷梓萱睿玥煜昕曦瑾璇妍婧雯炜鑫淼钰祺宸翊晟芮怡媛茜琪淇琦璐瑜琬琰珂珺珮佟娅娴嫣姝妤婕芊芷茗荟莘菡葳蓓薇馨歆沅泓洵
  滢漪潇瀚灏烨焱煊煦熠燊玮珏珑琛琮瑄瑗璟璨璞璋晏晗晖暄旻昊昱昀晔晞栩楠榕樾槿皓皎祎祯禧稷筱筠绮绫羿翀翎聿胤菁赟郅钊
  铄铖铠锴颢飏骁骅骞麒麟黛喆垚堃岚峥嵘嵩弈彧恺愫懿攸斐旖毓濡俪倩偲凇奕姗娆娉宥苒珩瑀淏泠沄瑛瑢璎玟玘珈芃芸苡茉荞莀
  菀蘅嫚婵媱姣璘琨瑱昶晁梵橦闫覃褚缪佘滕瞿冼亓宓郗郜鄢郦闵蔺蒯裘贲邬綦岑庹逄隗臧仝闾麴嵇澹濮
`)
const common = [...new Set([...shown, ...commonChinese(), ...lessons, ...places, ...names])]

const rounded = await facesOf('@fontsource-variable/chiron-goround-tc')
const covered = common.filter(letter => rounded.some(face => face.covers(letter)))
const latin = [...Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)), ...'é·×–—‘’“”•…']
// Where several files have a character, the browser takes the last one.
const parts = {
  common: { letters: covered.filter(letter => !shown.includes(letter)), span: 'U+2e80-9fff,U+ff00-ffef' },
  shown: { letters: covered.filter(letter => shown.includes(letter)) },
  latin: { letters: latin },
}

const css: string[] = []
for (const [part, { letters, span }] of Object.entries<{ letters: string[]; span?: string }>(parts)) {
  for (const [weightName, weight] of Object.entries(weights)) {
    const pieces: Buffer[] = []
    // A font file that has all characters also has the distances between them.
    const whole = rounded.find(face => letters.every(face.covers))
    for (const face of whole ? [whole] : rounded) {
      const own = letters.filter(letter => face.covers(letter))
      if (!own.length) continue
      pieces.push(
        await subsetFont(await readFile(face.file), own.join(''), {
          targetFormat: 'sfnt',
          variationAxes: { wght: weight },
          noHinting: true,
          // Other features would raise the apostrophes of English words in Chinese texts.
          keepFeatures: ['kern', 'liga', 'ccmp'],
        }),
      )
    }
    await write(`rounded-${part}-${weightName}`, mergeFonts(pieces), letters, 'ResourceHanRoundedCN', weight, span)
  }
}

// The rounded font puts these marks in the middle of their square; children in China write them at its lower left.
const marks = [...'、。，！：；？']
const pieces: Buffer[] = []
for (const face of await facesOf('@fontsource-variable/noto-sans-sc')) {
  const own = marks.filter(letter => face.covers(letter))
  if (own.length) {
    pieces.push(
      await subsetFont(await readFile(face.file), own.join(''), {
        targetFormat: 'sfnt',
        variationAxes: { wght: 600 },
        noHinting: true,
      }),
    )
  }
}
await write('marks', mergeFonts(pieces), marks, 'Chinese Marks')

const [lilita] = (await facesOf('@fontsource/lilita-one')).filter(face => face.covers('A'))
if (lilita) await write('show', await readFile(lilita.file), latin, 'Lilita One')
await writeFile(join(here, 'fonts.css'), css.join('\n'))

async function write(
  name: string,
  font: Uint8Array,
  letters: string[],
  family: string,
  weight?: number,
  span = ranges(letters),
) {
  const bytes = await subsetFont(font, letters.join(''), { targetFormat: 'woff2', noHinting: true })
  await writeFile(join(here, `${name}.woff2`), bytes)
  const served = { 500: '100 500', 700: '501 900' }[weight ?? 0] ?? '100 900'
  css.push(
    `@font-face {\n  font-family: "${family}";\n  font-weight: ${served};\n  src: url(${name}.woff2) format("woff2");\n  font-display: swap;\n  unicode-range: ${span};\n}`,
  )
  console.info(`${name}: ${letters.length} letters, ${Math.round(bytes.length / 1024)} kB`)
}

interface Face {
  file: string
  covers(letter: string): boolean
}

async function facesOf(packageName: string): Promise<Face[]> {
  const path = createRequire(import.meta.url).resolve(`${packageName}/index.css`)
  const faces = (await readFile(path, 'utf8')).split('@font-face').slice(1)
  return faces.map(face => {
    const spans = (/unicode-range:\s*([^;]+)/.exec(face)?.[1] ?? '').split(',').map(range => {
      const [from = '', to = from] = range.trim().replace(/^U\+/i, '').split('-')
      return [Number.parseInt(from, 16), Number.parseInt(to, 16)] as const
    })
    return {
      file: join(dirname(path), /url\(([^)]+)\)/.exec(face)?.[1] ?? ''),
      covers(letter) {
        const code = letter.codePointAt(0) ?? 0
        return spans.some(([from, to]) => code >= from && code <= to)
      },
    }
  })
}

/** All Chinese characters in the files of these folders. */
function lettersOf(...folders: string[]): string[] {
  const found = ['grep', '-hI', '[^ -~]', '--', ...folders, ':!*.md']
  return lettersIn(execFileSync('git', found, { cwd: join(here, '../..'), maxBuffer: 1e9 }).toString())
}

function lettersIn(content: string): string[] {
  return [...new Set(content)].filter(
    letter => letter >= '\u2e80' && letter <= '\uffef' && !'、。，！：；？'.includes(letter),
  )
}

/** The 3755 characters that Chinese schoolbooks use. */
function commonChinese(): string[] {
  const read = new TextDecoder('gb2312')
  const rows = Array.from({ length: 0xd8 - 0xb0 }, (_, row) => 0xb0 + row)
  return rows.flatMap(row => Array.from({ length: 94 }, (_, cell) => read.decode(Uint8Array.of(row, 0xa1 + cell))))
}

function ranges(letters: string[]): string {
  const codes = letters.map(letter => letter.codePointAt(0) ?? 0).sort((a, b) => a - b)
  const spans: [number, number][] = []
  for (const code of codes) {
    const last = spans.at(-1)
    if (last && code - last[1] <= 1) last[1] = code
    else spans.push([code, code])
  }
  const hex = (code: number) => code.toString(16)
  return spans.map(([from, to]) => `U+${hex(from)}${to > from ? `-${hex(to)}` : ''}`).join()
}
