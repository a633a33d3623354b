import {expect, test} from 'vitest'
import {readApp} from '../../core/appModel'
import {cacheMode, createModeCacheWriter} from './modeCache'

const camera = {deviceId: 'garden', channelId: '0', productId: 'kit'}
const getCachedModes = () => Object.values(readApp().cloudModes)

test('keeps a mode that the user has chosen while the old one was being fetched', () => {
  cacheMode([camera], 'event')
  const cacheFetchedMode = createModeCacheWriter(camera)
  cacheMode([camera], 'uninterrupted')
  cacheFetchedMode('event')
  expect(getCachedModes()).toEqual(['uninterrupted'])
})
