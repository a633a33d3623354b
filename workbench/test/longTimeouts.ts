import {type VitestUtils, vi} from 'vitest'

// The default timeout of one second is too short on a busy machine.
const {waitFor} = vi
const waitLonger: VitestUtils['waitFor'] = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : {timeout: 60_000, ...options})
vi.waitFor = waitLonger
