import {oemSwitch} from '@app/runtime/edition/edition'

export const mineConfig = {
  moduleKey: 'MyVasRecommend',
  /** Whether this is an OEM build. */
  isOEM: oemSwitch('true') === 'true',
}
