import {defineConfig} from 'vitest/config'

/** Journeys in a real browser: all files drive one browser and one server. */
export default defineConfig({
  test: {
    environment: 'node',
    include: ['{scenes,agent,workbench}/**/*.browser.test.ts'],
    globalSetup: ['workbench/test/startBrowser.mjs'],
    testTimeout: 30_000,
    hookTimeout: 60_000,
  },
})
