import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {unusedMethods} from './unusedMethods'

test('returns all plans of the user with their titles and periods for display', async () => {
  const items = [{id: 1, strategyName: 'Plus', startTime: '2026-03-09', endTime: '2026-04-09'}, {id: 2}]
  const popRemind = true
  simulatePhone().cloud({answers: {'vas.protect.UserStrategyList': {items, popRemind}}})
  const strategies = [
    {strategyId: 1, title: 'Plus', validDesc: '2026-03-09 - 2026-04-09'},
    {strategyId: 2, validDesc: ''},
  ]
  expect(await unusedMethods.requestStrategies()).toMatchObject({data: {strategies, needCheckRenew: popRemind}})
})
