import { availableParallelism } from 'node:os'
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { chunks, sideEffects } from './build/chunks.ts'
import { contentPolicy } from './build/contentPolicy.ts'
import { drawIcons, smallIcons } from './build/drawnIcons.ts'
import { forChecks } from './build/forChecks.ts'
import { icons } from './build/icons.ts'
import { pageContext } from './build/pageContext.ts'
import { pageFiles } from './build/pageFiles.ts'
import { rpx } from './build/rpx.ts'
import { settings } from './build/settings.ts'
import { standIn } from './build/standIn.ts'
import { tightTexts } from './build/tightTexts.ts'

// sample data is made in the app's own time zone, wherever the checks run
process.env.TZ ??= 'Asia/Shanghai'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

const broker = 'src/common/net/mqtt.test.ts'

export default defineConfig(({ mode }) => ({
  // the stand-in server's settings lie with it and never reach a deployment
  envDir: at(mode === 'production' ? '.' : 'demo'),
  plugins: [
    settings(),
    vue({ template: { compilerOptions: { nodeTransforms: [drawIcons, tightTexts] } } }),
    smallIcons(),
    icons(),
    pageFiles(at('src/pages')),
    contentPolicy(),
    standIn(),
    pageContext(),
    forChecks(),
  ],
  // every component is written with `setup`
  define: { __VUE_OPTIONS_API__: 'false' },
  resolve: { alias: { '@': at('src'), '#demo': at('demo') } },
  // pages come by a list that isn't searched: a package found only then would load the app anew under the user's hands
  optimizeDeps: { entries: ['index.html', 'src/**/*.vue', 'src/shell/**/*.ts', '!**/*.test.ts'] },
  // the checks build there
  server: { watch: { ignored: ['**/.out/**'] } },
  css: { postcss: { plugins: [rpx()] } },
  build: {
    outDir: process.env.OUT_DIR ?? 'dist',
    emptyOutDir: true,
    // the oldest web views that are served; the README names them
    target: ['chrome86', 'safari15'],
    chunkSizeWarningLimit: 1500,
    modulePreload: { polyfill: false },
    license: { fileName: 'licences.md' },
    rolldownOptions: {
      treeshake: { moduleSideEffects: sideEffects },
      output: { codeSplitting: { groups: chunks } },
    },
  },
  test: {
    environment: 'happy-dom',
    // pages and popups come and go at once
    environmentOptions: { happyDOM: { settings: { device: { prefersReducedMotion: 'reduce' } } } },
    // what a test says in passing is only worth reading when it fails
    silent: 'passed-only',
    // four times what the slowest takes, and more: the machine may be building or browsing, too
    testTimeout: 60_000,
    // a process of its own for each file takes three times as long; only what loads tools can't do without
    projects: [
      {
        extends: true,
        test: { name: 'app', pool: 'vmForks', include: ['src/**/*.test.ts', 'demo/**/*.test.ts'], exclude: [broker] },
      },
      { extends: true, test: { name: 'tools', pool: 'forks', include: ['build/**/*.test.ts', broker] } },
    ],
    // a worker that is alone would run all files in one context
    maxWorkers: Math.max(2, availableParallelism() - 1),
    // one that has grown beyond this begins anew
    vmMemoryLimit: '1GB',
    setupFiles: ['build/startClock.ts', 'demo/kit/testSetup.ts'],
    env: { TZ: 'Asia/Shanghai' },
    server: { deps: { inline: ['vant'] } },
  },
}))
