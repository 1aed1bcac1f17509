import { spawn } from 'node:child_process'
import { join } from 'node:path'

// The server draws in several threads. By default each keeps as much memory as it ever took, and that can only be
// changed for a process that starts.
const server = spawn(
  process.execPath,
  [...process.execArgv, join(import.meta.dirname, 'startServer.ts'), ...process.argv.slice(2)],
  { stdio: 'inherit', env: { ...process.env, MALLOC_ARENA_MAX: '2' } },
)
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => server.kill(signal))
server.on('exit', (code, signal) => {
  const isStopped = signal === 'SIGINT' || signal === 'SIGTERM'
  process.exit(code ?? (isStopped ? 0 : 1))
})
