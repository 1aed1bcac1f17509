import { createHash } from 'node:crypto'
import { readdir, readFile } from 'node:fs/promises'
import { join, relative, resolve, sep } from 'node:path'
import { build, type Plugin, type ResolvedConfig } from 'vite'

/** The size in bytes from which a sound or film counts as long. The app works without these. */
const long = 300_000
/** How many bytes are stored by themselves when a family first opens the app, as it may not stay. */
const firstVisit = 19_000_000

/** Builds the service worker with the list of all files of the release. */
export function listRelease(): Plugin {
  let config: ResolvedConfig
  return {
    name: 'list-release',
    apply: 'build',
    configResolved(resolved) {
      config = resolved
    },
    async closeBundle() {
      const {
        root,
        build: { outDir, target, write },
      } = config
      if (!write) return
      const files = await filesIn(resolve(root, outDir))
      const number = Number.parseInt(hashOf(JSON.stringify(files)).slice(0, 5), 16)
      await build({
        root,
        configFile: false,
        publicDir: false,
        logLevel: 'warn',
        define: { __RELEASE__: JSON.stringify({ number, files }) },
        resolve: { tsconfigPaths: true },
        build: {
          outDir,
          emptyOutDir: false,
          target,
          rolldownOptions: {
            checks: { pluginTimings: false },
            input: join(root, 'src/platform/ownFilesWorker.ts'),
            output: { format: 'iife', entryFileNames: 'serviceWorker.js' },
          },
        },
      })
    },
  }
}

async function filesIn(folder: string) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true })
  const paths = entries
    .filter(({ name }) => !name.startsWith('.') && !name.endsWith('.map') && name !== 'serviceWorker.js')
    .filter(entry => entry.isFile())
    .map(entry => join(entry.parentPath, entry.name))
  const files = await Promise.all(
    paths.sort().map(async file => {
      const content = await readFile(file)
      const path = encodeURI(`/${relative(folder, file).replaceAll(sep, '/')}`)
      return { path, hash: hashOf(content), size: content.length, turn: turnOf(path, content.length) }
    }),
  )
  let coming = 0
  return files
    .sort((one, other) => one.turn - other.turn || one.size - other.size)
    .map(({ path, hash, size, turn }) => {
      coming += size
      return { path, hash, needed: !turn, late: coming > firstVisit }
    })
}

const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 32)

/**
 * The order in which the device stores files: first scripts, fonts and layouts, which only fit each other. Then what
 * all pages share, what only older pages need, what belongs to a single lesson or game or reads codes, and what is
 * long.
 */
function turnOf(path: string, size: number): number {
  // The physics library is only used by a page for developers.
  if (path.startsWith('/bundle/planck')) return 3
  if (/^\/(index\.html|bundle\/.*\.(js|css)|assets\/(fonts|x\/(layouts|language))\/)/.test(path)) return 0
  if (/\.mp[34]$/.test(path) && size > long) return 4
  if (/^\/(bundle\/zxing|assets\/(kiv\/lessons|x\/(courses|builds|games))\/)/.test(path)) return 3
  return /^\/(bundle|assets\/x)\//.test(path) ? 1 : 2
}
