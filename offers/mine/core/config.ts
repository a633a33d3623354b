import {getOemFlag} from '@app/runtime/edition/edition'

/** OEM flag that the plug-in was built with, for editions that don't set one. */
const BUILT_AS_OEM = 'true'

export const mineConfig = {
  moduleKey: 'MyVasRecommend',
  isOEM: getOemFlag(BUILT_AS_OEM) === 'true',
}
