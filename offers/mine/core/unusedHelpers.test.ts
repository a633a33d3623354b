import {ONE_DAY} from '@app/services/base/cacheList'
import {signIn} from '@app/workbench/test/signIn'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {clearMyServiceList} from './myServiceList'
import {getMyServiceList, updateMyServiceList} from './unusedHelpers'

beforeEach(async () => {
  vi.useFakeTimers({toFake: ['Date']})
  await signIn()
  updateMyServiceList({serviceList: ['plan']})
})
afterEach(() => void vi.useRealTimers())

test('keeps one of the lists when the other one is updated', () => {
  updateMyServiceList({infoList: ['note']})
  expect(getMyServiceList()).toMatchObject({serviceList: ['plan'], infoList: ['note']})
})

test('keeps lists that have changed in the past week when older ones are cleared', () => {
  vi.advanceTimersByTime(7 * ONE_DAY)
  clearMyServiceList()
  expect(getMyServiceList()).toMatchObject({serviceList: ['plan']})
})

test("clears lists that haven't changed for more than a week", () => {
  vi.advanceTimersByTime(7 * ONE_DAY + 1)
  clearMyServiceList()
  expect(getMyServiceList()).toBeUndefined()
})
