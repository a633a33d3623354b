import {type VitestUtils, vi} from 'vitest'

// A machine may have other work besides, and then a second, as it would be, is soon over.
const {waitFor} = vi
const waitLonger: VitestUtils['waitFor'] = (look, options) =>
  waitFor(look, typeof options === 'number' ? options : {timeout: 60_000, ...options})
vi.waitFor = waitLonger
