import { readFileSync } from 'node:fs'
import react from '@vitejs/plugin-react'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { listRelease } from './tools/release.ts'

const { version } = JSON.parse(readFileSync(new URL('package.json', import.meta.url), 'utf8'))

const importWithRetry: Plugin = {
  name: 'import-with-retry',
  enforce: 'pre',
  load: {
    filter: { id: /^\0vite\/preload-helper/ },
    handler: () => "export { importWithRetry as __vitePreload } from '/src/core/startup/importWithRetry'",
  },
}

export default defineConfig({
  plugins: [react(), importWithRetry, listRelease()],
  resolve: { tsconfigPaths: true },
  cacheDir: '.cache/vite',
  build: {
    assetsDir: 'bundle',
    target: 'chrome109',
    assetsInlineLimit: 2048,
    // Modules that need no others aren't preloaded by default.
    modulePreload: { resolveDependencies: (module, needed) => (needed.length ? needed : [module]) },
    sourcemap: true,
    // The drawing library of the stages is this large, and loaded with the first of them.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        // Each request costs a cheap tablet more than a few lines of code: what every child needs up to its home comes
        // in one piece.
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 2 },
            { name: 'first', test: /launch[\\/]PrivacyScreen/, priority: 1 },
            { name: 'home', test: /(OneKeyLoginScreen|HomeCourseMapScreen|CloudTransitionOverlay)\.tsx/ },
            // From here on, the groups are in the order in which rooms build upon each other: none needs one that comes
            // later.
            { name: 'drawing', test: /node_modules[\\/]pixi\.js/ },
            { name: 'stage', test: /media[\\/](animation[\\/]stage[\\/]index|sound[\\/]GameAudioPlayer)\.ts/ },
            { name: 'shared', test: /src[\\/](platform|core|media|ui|words|reading)[\\/]/, minShareCount: 2 },
            { name: 'adventure', test: /src[\\/]adventure[\\/]/, minShareCount: 2 },
            { name: 'visitors', test: /visitors[\\/]receive\.ts/ },
            { name: 'course', test: /CourseScreen\.tsx/ },
            { name: 'lesson', test: /LessonPlayerScreen\.tsx/ },
          ],
        },
      },
    },
  },
  define: { __APP_VERSION__: JSON.stringify(version), __APP_BUILD__: JSON.stringify(process.env.BUILD ?? '1') },
  worker: { format: 'es', rolldownOptions: { checks: { pluginTimings: false } } },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'design/**/*.test.ts'],
    environment: 'node',
    // The long timeout lets no test fail because the machine is busy.
    testTimeout: 60_000,
    silent: 'passed-only',
  },
})
