import {defineConfig} from 'vitest/config'

/** Journeys in a real browser: each file drives one of its own, and all share one server. */
export default defineConfig({
  test: {
    environment: 'node',
    include: ['{scenes,agent,workbench}/**/*.browser.test.ts'],
    globalSetup: ['workbench/test/startBrowser.mjs'],
    testTimeout: 90_000,
    expect: {poll: {timeout: 20_000}},
    hookTimeout: 60_000,
  },
})
