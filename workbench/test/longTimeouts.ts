import {type VitestUtils, vi} from 'vitest'
import {WAITING_TIME_MS} from './waitingTime.mjs'

// The default timeout of one second is too short on a busy machine.
const {waitFor} = vi
const waitLonger: VitestUtils['waitFor'] = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : {timeout: WAITING_TIME_MS, ...options})
vi.waitFor = waitLonger
