import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  resolve: { alias: { '@': at('../src'), '#demo': at('../demo') } },
  test: {
    root: at('..'),
    include: ['e2e/**/*.test.ts'],
    globalSetup: at('setup.ts'),
    setupFiles: [at('../build/startClock.ts')],
    environment: 'node',
    testTimeout: 180_000,
    // as long as a phone waits for what it looks for
    expect: { poll: { timeout: 30_000 } },
    // each test has a phone and sample data to itself
    sequence: { concurrent: true },
    maxConcurrency: 6,
    maxWorkers: 4,
  },
})
