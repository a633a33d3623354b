import {ONE_DAY} from '@app/services/base/cacheList'
import {signIn} from '@app/workbench/test/signIn'
import {afterEach, expect, test, vi} from 'vitest'
import {clearMyServiceList} from './myServiceList'
import {getMyServiceList, updateMyServiceList} from './unusedHelpers'

afterEach(() => void vi.useRealTimers())

test('keeps the lists of a user until a week after their last change', async () => {
  await signIn()
  updateMyServiceList({serviceList: ['plan']})
  updateMyServiceList({infoList: ['note']})
  clearMyServiceList()
  expect(getMyServiceList()).toMatchObject({serviceList: ['plan'], infoList: ['note']})

  vi.setSystemTime(Date.now() + 7 * ONE_DAY + 1000)
  clearMyServiceList()
  expect(getMyServiceList()).toBeUndefined()
})
