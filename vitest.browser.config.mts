import {availableParallelism} from 'node:os'
import {defineConfig} from 'vitest/config'

/** Journeys in a real browser: each file drives one of its own, and all share one server. */
export default defineConfig({
  test: {
    environment: 'node',
    include: ['**/*.browser.test.ts'],
    globalSetup: ['workbench/test/startBrowser.mjs'],
    // Journeys wait more than they work.
    maxWorkers: availableParallelism(),
    testTimeout: 120_000,
    // On a busy machine a journey may miss its moment. A fault of the product fails each time.
    retry: 1,
    expect: {poll: {timeout: 20_000}},
    hookTimeout: 60_000,
  },
})
