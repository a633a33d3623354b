import {refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {readStore} from './appModel'
import {getCachedResources, refreshResources} from './promotionResources'

test("reads each user's promotion resources in the format that phones already store", () => {
  const resources = [
    {protocolKey: 'title', color: '#111'},
    {protocolKey: 'picture', url: 'https://example.com/a.png'},
  ]
  const caches = {...readStore().dataCacheOverSea, UserPromotionResourceList: [{key: 'anna', resources}]}
  expect(getCachedResources(caches, 'anna')).toEqual({
    title: {color: '#111'},
    picture: {url: 'https://example.com/a.png'},
  })
  expect(getCachedResources(caches, 'ben')).toEqual({})
})

test('keeps promotion resources after a failed refresh and clears them when the promotion ends', async () => {
  vi.useFakeTimers({toFake: ['Date']})
  const phone = simulatePhone()
  const later = async (answer: object) => {
    phone.cloud({answers: {'vas.manage.GetGeneralResourceByType': answer}})
    vi.advanceTimersByTime(3_600_000)
    await refreshResources()
    return getCachedResources(readStore().dataCacheOverSea, phone.user)
  }
  const resourceMap = {title: {color: '#111'}}
  expect(await later({resourceMap})).toEqual(resourceMap)
  expect(await later(refusal(500))).toEqual(resourceMap)
  expect(await later({})).toEqual({})
  vi.useRealTimers()
})
