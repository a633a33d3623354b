import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {parseBanner, parseCategory, parseProduct} from '../core/parseCatalog'
import {homeCache} from './homeCache'

test('restores the cached home screen', async () => {
  simulatePhone()
  const lists = {
    banners: [parseBanner({productId: 1})],
    categories: [parseCategory({id: 11, tabName: 'Cameras'}), parseCategory({id: 12, tabName: 'Lamps'})],
    products: [parseProduct({id: 1})],
    tab: 1,
  }
  await homeCache.save(lists)
  expect(await homeCache.read()).toEqual(lists)
})

test('has no cached home screen on the first visit', async () => {
  simulatePhone()
  localStorage.clear()
  expect(await homeCache.read()).toBeUndefined()
})
