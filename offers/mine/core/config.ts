import {getOemFlag} from '@app/runtime/edition/edition'

export const mineConfig = {
  moduleKey: 'MyVasRecommend',
  isOEM: getOemFlag('true') === 'true',
}
