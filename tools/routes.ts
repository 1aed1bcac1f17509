import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { type LegacyRouteHandler, legacyRoutes } from '../src/core/routes/legacyRoutes'
import { type MainRoute, mainRoutes } from '../src/core/routes/mainRoutes'
import { legacyScreen, type Screens } from '../src/core/routes/screenRegister'

/**
 *   npm run routes            every location: its file, and what it shows
 *   npm run routes -- rank    those with this word, each with its state, its layouts and who answers its requests
 *   npm run routes -- 排行榜   those on which these words stand
 */
const wanted = process.argv.slice(2).join(' ').toLowerCase()
const top = join(import.meta.dirname, '..')
const here = (file: string) => relative(top, file)
// Whoever pipes the list into `head` has seen enough.
process.stdout.on('error', () => process.exit())

/** Code that every screen uses: its requests say nothing about a single one. */
const common = /^src\/core\/(events|net|routes|screens|startup)\//

interface Module {
  /** The declarations at the file's top level, by name; the default export is under "". */
  parts: Map<string, string>
  imports: Map<string, string>
}
const modules = new Map<string, Module>()
const drawings = codeIn('design/layouts')
const endpoints = codeIn('backend/routes')

const fileAt = new Map<string, string>()
for (const room of codeIn('src').filter(file => /src\/\w+\/screens\.ts$/.test(file))) {
  const { screens } = (await import(room)) as { screens: Screens }
  for (const [location, load] of Object.entries(screens)) {
    const path = /import\(["'](.+?)["']\)/.exec(`${load}`)?.[1]
    if (path) fileAt.set(location, codeFile(join(dirname(room), path)) ?? '')
  }
}

let foundCount = 0
for (const { path, shows, redirect } of mainRoutes as readonly MainRoute[])
  tell(path, fileAt.get(path), redirect ? `leads on to ${redirect()}` : shows)
if (!wanted) console.info('\nInside /kiv:')
for (const { path, shows, sameAs } of legacyRoutes as readonly LegacyRouteHandler[])
  tell(path, fileAt.get(legacyScreen(sameAs ?? path)), shows)
if (!foundCount) console.info(`No location has "${wanted}" in its name, its file or its texts.`)

function tell(path: string, file: string | undefined, shows: string): void {
  const place = file ? here(file) : '(no screen of its own)'
  const isNamed = `${path} ${place} ${shows}`.toLowerCase().includes(wanted)
  if (!isNamed && !(file && /[^\w\s/]/.test(wanted) && textsOf(file).includes(wanted))) return
  foundCount++
  console.info(`${path.padEnd(27)} ${place.padEnd(60)} ${shows}`)
  if (wanted && file) tellMore(file)
}

function tellMore(screen: string): void {
  const state = /\bscreen\(\s*(\w+)/.exec(read(screen))?.[1]
  const stateFile = state && (moduleAt(screen).imports.get(state) ?? screen)
  if (stateFile) console.info(`    state    ${state}, ${here(stateFile)}`)
  // A path in a comparison is no request.
  const code = codeOfScreen(screen).replaceAll(/=== '[^']+'/g, '')
  for (const name of layoutsIn(code)) console.info(`    layout   ${name}, ${here(drawingOf(name)?.file ?? '')}`)
  for (const file of endpoints) {
    for (const [, request = '', path = ''] of read(file).matchAll(/'([A-Z|]+ (\/[^']+))':/g))
      if (code.includes(`'${path}'`)) console.info(`    asks     ${request}, ${here(file)}`)
  }
}

/** The code of these declarations and of everything that they use from the given folders. */
function codeOf(file: string, names: Iterable<string>, folders: RegExp): string {
  const used = new Map<string, string>()
  const use = (file: string, name: string) => {
    const { parts, imports } = moduleAt(file)
    if (used.has(`${file} ${name}`)) return
    // A default export has the name that the importing file gives it.
    const text = parts.get(name) ?? (imports.has(name) ? name : parts.get(''))
    used.set(`${file} ${name}`, text ?? '')
    for (const [word] of (text ?? '').matchAll(/\w+/g)) {
      const from = imports.get(word)
      if (!from) {
        if (parts.has(word)) use(file, word)
      } else if (folders.test(here(from)) && !common.test(here(from))) {
        use(from, word)
      }
    }
  }
  for (const name of names) use(file, name)
  return [...used.values()].join('\n')
}

function codeOfScreen(screen: string): string {
  const room = here(screen).split('/').slice(0, 2).join('/')
  return codeOf(screen, moduleAt(screen).parts.keys(), new RegExp(`^(${room}|src/core)/`))
}

function layoutsIn(code: string): string[] {
  const named = code.matchAll(/\b(?:layout|part)(?:=|: )["'](\w+)["']/g)
  return [...new Set(Array.from(named, ([, name = '']) => name))]
}

/** The file that draws a layout, and all the code for it. The function that draws it has its name as the first argument. */
function drawingOf(layout: string): { file: string; code: string } | undefined {
  const places = drawings.flatMap(file =>
    Array.from(moduleAt(file).parts, ([name, text]) => ({ file, name, at: text.indexOf(`'${layout}'`) })),
  )
  const [drawn] = places.filter(({ at }) => at >= 0).sort((one, other) => one.at - other.at)
  return drawn && { file: drawn.file, code: codeOf(drawn.file, [drawn.name], /^design\/layouts\//) }
}

function textsOf(screen: string): string {
  const code = codeOfScreen(screen)
  return [code, ...layoutsIn(code).map(name => drawingOf(name)?.code)].join('\n').toLowerCase()
}

function moduleAt(file: string): Module {
  const known = modules.get(file)
  if (known) return known
  const module: Module = { parts: new Map(), imports: new Map() }
  modules.set(file, module)
  for (const text of read(file).split(/^(?=[\w@])/m)) {
    const [, names, path = ''] = /^(?:import|export) ([^(=]+?) from '(.+)'/.exec(text) ?? []
    const from = codeFile(path.startsWith('@/') ? join(top, 'src', path.slice(2)) : join(dirname(file), path))
    const name = /^(?:export |default |async |abstract )*(?:function|const|let|class) (\w+)/.exec(text)?.[1] ?? ''
    if (!names) {
      module.parts.set(name, (module.parts.get(name) ?? '') + text)
    } else if (from) {
      for (const [word] of names.matchAll(/\w+/g)) module.imports.set(word, from)
    }
  }
  return module
}

function codeIn(folder: string): string[] {
  const files = readdirSync(join(top, folder), { recursive: true, encoding: 'utf8' })
  return files.filter(file => /(?<!\.test)\.tsx?$/.test(file)).map(file => join(top, folder, file))
}

function read(file: string): string {
  return readFileSync(file, 'utf8')
}

function codeFile(path: string): string | undefined {
  return ['.ts', '.tsx', '/index.ts'].map(ending => path + ending).find(existsSync)
}
