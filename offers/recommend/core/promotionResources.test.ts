import {refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {getResourceColor} from '../../shared/getResourceColor'
import {readStore} from './appModel'
import {getCachedResources, refreshResources} from './promotionResources'

const HOUR = 3_600_000

beforeEach(() => void vi.useFakeTimers({toFake: ['Date']}))
afterEach(() => void vi.useRealTimers())

test("reads each user's promotion resources in the format that phones already store", () => {
  const resources = [
    {protocolKey: 'title', color: '#111'},
    {protocolKey: 'image', url: 'https://example.com/a.png'},
  ]
  const caches = {...readStore().dataCacheOverSea, UserPromotionResourceList: [{key: 'anna', resources}]}
  expect(getCachedResources(caches, 'anna')).toEqual({
    title: {color: '#111'},
    image: {url: 'https://example.com/a.png'},
  })
  expect(getCachedResources(caches, 'ben')).toEqual({})
})

test('if several promotions set the same color, the last one counts', () => {
  const resources = [
    {protocolKey: 'title_2025', color: '#111'},
    {protocolKey: 'title_2026', color: '#222'},
  ]
  const caches = {...readStore().dataCacheOverSea, UserPromotionResourceList: [{key: 'anna', resources}]}
  expect(getResourceColor(getCachedResources(caches, 'anna'), 'title_', 'fallback')).toBe('#222')
})

/** Fetches promotion resources, refreshes them an hour later with another response, and returns what is cached then. */
async function refreshWith(laterResponse: object) {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.manage.GetGeneralResourceByType': {resourceMap: {title: {color: '#111'}}}}})
  await refreshResources()
  vi.advanceTimersByTime(HOUR)
  phone.cloud({answers: {'vas.manage.GetGeneralResourceByType': laterResponse}})
  await refreshResources()
  return getCachedResources(readStore().dataCacheOverSea, phone.user)
}

test('replaces promotion resources after an hour', async () => {
  const resourceMap = {title: {color: '#222'}}
  expect(await refreshWith({resourceMap})).toEqual(resourceMap)
})

test('keeps promotion resources if refreshing them fails', async () => {
  expect(await refreshWith(refusal())).toEqual({title: {color: '#111'}})
})

test('clears promotion resources when the promotion ends', async () => {
  const noPromotion = {}
  expect(await refreshWith(noPromotion)).toEqual({})
})
