// Must be imported first: `node:http` uses `toSorted` while loading, and `setup` removes it.
import 'node:http'
import type {Environment} from 'vitest/runtime'
import {removeUnsupportedFeatures} from '../../tools/phone/removeUnsupportedFeatures.mjs'
import {InMemoryStorage} from './InMemoryStorage'

/** Node.js without a DOM, plus the browser globals that the simulated phone needs: `localStorage` and `location`. */
export default {
  name: 'phone',
  viteEnvironment: 'client',
  setup(global) {
    // Remove only `toSorted`. The simulated server also runs here and needs the other features that phones lack.
    removeUnsupportedFeatures(global, ['Array.prototype.toSorted'])
    Object.assign(global, {localStorage: new InMemoryStorage(), location: new URL('http://localhost:3000')})
    return {teardown() {}}
  },
} satisfies Environment
