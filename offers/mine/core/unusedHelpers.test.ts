import {session} from '@app/runtime/session'
import {ONE_DAY} from '@app/services/base/cacheList'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, expect, test, vi} from 'vitest'
import {clearMyServiceList} from './myServiceList'
import {getMyServiceList, updateMyServiceList} from './unusedHelpers'

afterEach(() => void vi.useRealTimers())

test('keeps the lists of a user until a week after their last change', async () => {
  simulatePhone()
  await session.refresh()
  updateMyServiceList({serviceList: ['plan']})
  updateMyServiceList({infoList: ['note']})
  clearMyServiceList()
  expect(getMyServiceList()).toMatchObject({serviceList: ['plan'], infoList: ['note']})

  vi.setSystemTime(Date.now() + 7 * ONE_DAY + 1000)
  clearMyServiceList()
  expect(getMyServiceList()).toBeUndefined()
})
