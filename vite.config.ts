import { readFileSync } from 'node:fs'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'

const { version } = JSON.parse(readFileSync(new URL('package.json', import.meta.url), 'utf8'))

export default defineConfig({
  plugins: [react()],
  resolve: { tsconfigPaths: true },
  cacheDir: '.cache/vite',
  build: {
    assetsDir: 'bundle',
    target: 'chrome107',
    assetsInlineLimit: 2048,
    sourcemap: true,
    // The drawing library of the stages, loaded with the first of them.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: { checks: { pluginTimings: false } },
  },
  define: { __APP_VERSION__: JSON.stringify(version), __APP_BUILD__: JSON.stringify(process.env.BUILD ?? '1') },
  worker: { format: 'es' },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'design/**/*.test.ts'],
    environment: 'node',
    // No test may fail because the machine is busy.
    testTimeout: 60_000,
  },
})
