import {oemSwitch} from '@app/runtime/edition/edition'

export const mineConfig = {
  moduleKey: 'MyVasRecommend',
  /** The build is an OEM's. */
  isOEM: oemSwitch('true') === 'true',
}
