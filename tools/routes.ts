import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { legacyRoutes } from '../src/core/routes/legacyRoutes'
import { type MainRoute, mainRoutes } from '../src/core/routes/mainRoutes'
import { legacyScreen, type ScreenLoader } from '../src/core/routes/screenRegister'

/**
 *   npm run routes            every location: its file, and what it shows
 *   npm run routes -- rank    those with this word, each with its state, its layouts and who answers its requests
 */
const wanted = process.argv.slice(2).join(' ').toLowerCase()
const top = join(import.meta.dirname, '..')
const here = (file: string) => relative(top, file)

const drawings = codeIn('design/layouts')
const endpoints = codeIn('backend/routes')

const fileAt = new Map<string, string>()
for (const room of codeIn('src').filter(file => /src\/\w+\/screens\.ts$/.test(file))) {
  const { screens } = (await import(room)) as { screens: Record<string, ScreenLoader> }
  for (const [location, load] of Object.entries(screens)) {
    const path = /import\(["'](.+?)["']\)/.exec(`${load}`)?.[1]
    if (path) fileAt.set(location, codeFile(join(dirname(room), path)) ?? '')
  }
}

for (const { path, shows, redirect } of mainRoutes as readonly MainRoute[])
  tell(path, fileAt.get(path), redirect ? `leads on to ${redirect()}` : shows)
if (!wanted) console.info('\nInside /kiv:')
for (const { path, shows, sameAs } of legacyRoutes) tell(path, fileAt.get(legacyScreen(sameAs ?? path)), shows)

function tell(path: string, file: string | undefined, shows: string): void {
  const place = file ? here(file) : '(no screen of its own)'
  if (!`${path} ${place} ${shows}`.toLowerCase().includes(wanted)) return
  console.info(`${path.padEnd(27)} ${place.padEnd(60)} ${shows}`)
  if (wanted && file) tellMore(file)
}

/** A screen's own files: what it is made of, and what it imports from its room. */
function tellMore(screen: string): void {
  const files = new Set([screen])
  const room = join(top, here(screen).split('/').slice(0, 2).join('/'))
  for (const file of files)
    for (const [, path = ''] of read(file).matchAll(/from '(\.[^']+)'/g)) {
      const found = codeFile(join(dirname(file), path))
      if (found?.startsWith(room)) files.add(found)
    }
  const code = [...files].map(read).join('\n')
  const state = /\bscreen\(\s*(\w+)/.exec(read(screen))?.[1]
  const stateFile = state && [...files].find(file => new RegExp(`\\bclass ${state}\\b`).test(read(file)))
  if (stateFile) console.info(`    state    ${state}, ${here(stateFile)}`)
  for (const [, name = ''] of read(screen).matchAll(/(?:layout|part)=["'](\w+)["']/g))
    console.info(`    layout   ${name}, ${drawings.filter(file => read(file).includes(`'${name}'`)).map(here)}`)
  for (const file of endpoints)
    for (const [, request = '', path = ''] of read(file).matchAll(/'((?:GET|POST) ([^']+))': for/g))
      if (code.includes(`'${path}'`)) console.info(`    asks     ${request}, ${here(file)}`)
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
