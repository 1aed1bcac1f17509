import { spawnSync } from 'node:child_process'
import { findChromium } from './chromium'

/** Checks everything that must hold before a change lands: lint, types, unit tests, journeys in a browser. */
process.env.CHROMIUM = findChromium()
// The journeys' backend draws in several threads. By default each keeps as much memory as it ever took.
process.env.MALLOC_ARENA_MAX ??= '2'

const steps = [
  { name: 'lint', command: ['biome', 'check', '--error-on-warnings'] },
  { name: 'types', command: ['tsc', '-p', '.'] },
  { name: 'unit tests', command: ['vitest', 'run'] },
  { name: 'journeys', command: ['tsx', 'tests/journeys/run.ts'] },
]

const failed: string[] = []
for (const { name, command } of steps) {
  console.info(`\n— ${name}`)
  const { status } = spawnSync('npx', ['--no-install', ...command], { stdio: 'inherit' })
  if (status !== 0) failed.push(name)
}
if (failed.length) console.error(`\nFailed: ${failed.join(', ')}`)
console.info(`\n${steps.length - failed.length} passed, ${failed.length} failed`)
process.exit(failed.length ? 1 : 0)
