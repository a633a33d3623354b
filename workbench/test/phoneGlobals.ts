// Needs what phones lack, so it comes before that goes.
import 'node:http'
import type {Environment} from 'vitest/runtime'
import {removeMissing} from '../../tools/phone/removeMissing.mjs'

class PhoneStorage {
  [key: string]: unknown
  getItem(key: string) {
    return this[key] ?? null
  }
  setItem(key: string, text: string) {
    this[key] = text
  }
  removeItem(key: string) {
    delete this[key]
  }
  clear() {
    for (const key in this) delete this[key]
  }
}

/** Plain Node, with what the simulated phone takes of its browser besides drawing: an address and a storage. */
export default {
  name: 'phone',
  viteEnvironment: 'client',
  setup(global) {
    // The simulated cloud, which runs here too, needs the rest.
    removeMissing(global, ['Array.prototype.toSorted'])
    Object.assign(global, {localStorage: new PhoneStorage(), location: new URL('http://localhost:3000')})
    return {teardown() {}}
  },
} satisfies Environment
