const unquoted = (family: string) => family.trim().replaceAll(/["']/g, '')

function covers({ style }: CSSFontFaceRule, letter: string): boolean {
  const ranges = style.getPropertyValue('unicode-range')
  if (!ranges) return true
  const code = letter.codePointAt(0) ?? 0
  return ranges.split(',').some(range => isWithin(code, range.trim()))
}

/** Whether a character is within a range such as "U+4e00-4eff" or "U+3002". */
function isWithin(code: number, range: string): boolean {
  const ends = range.slice('U+'.length).split('-')
  const [from = 0, to = from] = ends.map(digits => Number.parseInt(digits, 16))
  return code >= from && code <= to
}

function allFaces(): CSSFontFaceRule[] {
  const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules])
  return rules.filter(rule => rule instanceof CSSFontFaceRule)
}

/**
 * The font files that a view needs. A character comes from the first family that has it, and there from the last such
 * file: others would only take time.
 */
function neededFaces(view: HTMLElement): Set<CSSFontFaceRule> {
  const parts = [view, ...view.querySelectorAll('*')]
  const families = new Set(parts.flatMap(part => getComputedStyle(part).fontFamily.split(',').map(unquoted)))
  const all = allFaces()
  const facesOf = [...families].map(name => all.filter(({ style }) => unquoted(style.fontFamily) === name))
  const needed = new Set<CSSFontFaceRule>()
  for (const letter of new Set(view.textContent)) {
    const family = facesOf.find(faces => faces.some(face => covers(face, letter))) ?? []
    const faceOfWeight = new Map<string, CSSFontFaceRule>()
    for (const face of family) {
      if (covers(face, letter)) faceOfWeight.set(face.style.fontWeight, face)
    }
    for (const face of faceOfWeight.values()) needed.add(face)
  }
  return needed
}

async function withItsFile(face: CSSFontFaceRule): Promise<string> {
  const [source, path = ''] = /url\("?([^")]+)"?\)/.exec(face.cssText) ?? []
  if (!source) return face.cssText
  const file = await (await fetch(new URL(path, face.parentStyleSheet?.href ?? document.baseURI))).blob()
  const reader = new FileReader()
  await new Promise(done => {
    reader.onloadend = done
    reader.readAsDataURL(file)
  })
  return face.cssText.replace(source, `url(${reader.result})`)
}

/** The fonts for the texts of a view, as styles that need no other file. */
export async function embeddedFonts(view: HTMLElement): Promise<string> {
  return (await Promise.all([...neededFaces(view)].map(withItsFile))).join('\n')
}
