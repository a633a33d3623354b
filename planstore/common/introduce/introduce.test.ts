import {expect, test} from 'vitest'
import {advancedFeatures} from './advancedFeatures'
import {cardRows} from './cardRows'
import {compareRows} from './compareRows'
import {gradeTabs} from './gradeTabs'
import {insightCards} from './insightCards'

const nothing = {
  hasAIRight: false,
  hasContinuousCloudStorageRight: false,
  hasDescriptiveAlert: false,
  hasMessagePushFilter: false,
  hasSecurityAlerts: false,
  hasSecurityReportStrategy: false,
  hasVideoSearch: false,
  introduceExplain: [{protocolKey: 'service_introduction_CloudStorage_text', content: 'Safe'}],
}

test.each([
  [{}, ['offline_view']],
  [{hasStorageStrategy: true}, ['safefy', 'offline_view', 'storage']],
  [
    {hasSecurityReportStrategy: true},
    ['offline_view', 'service.enrichment.important.events', 'service.introduce.title.secure'],
  ],
])('with %j a memory card is compared by %j', (sold, names) => {
  expect(cardRows(sold).map(({name}) => name.replace('service_introduction_compare_', ''))).toEqual(names)
})

test('only what is on sale sets the plan apart', () => {
  expect(compareRows({}).every(({isFree}) => isFree)).toBe(true)
  const rows = compareRows({hasStorageStrategy: true, hasDeviceShareStrategy: true})
  expect(rows.map(({isFree}) => isFree)).toEqual([true, true, true, false])
})

test.each([
  ['nothing was learnt from the server', {hasAIRight: true, introduceExplain: []}, []],
  ['the plans store and share', {}, ['cloudStorage', 'share', 'sdcard', 'inspection', 'secure']],
  [
    'search and alerts stand alone',
    {hasVideoSearch: true, hasSecurityAlerts: true},
    ['cloudStorage', 'search', 'alerts', 'share', 'sdcard', 'inspection', 'secure'],
  ],
  [
    'search and alerts belong to the AI',
    {hasVideoSearch: true, hasSecurityAlerts: true, hasDescriptiveAlert: true},
    ['cloudStorage', 'share', 'sdcard', 'inspection', 'secure'],
  ],
])('features when %s', (_case, sold, names) => {
  const titles = advancedFeatures({...nothing, ...sold}).map(({title}) => title.split(/[._]/).at(-1))
  expect(titles).toEqual(names)
})

test('the AI is shown where the plans have it', () => {
  expect(insightCards({...nothing, hasMessagePushFilter: true})).toEqual([])
  expect(insightCards({...nothing, hasDescriptiveAlert: true})).toHaveLength(3)
})

test('grades begin with the smallest; unknown ones come before', () => {
  expect(gradeTabs(['Pro', 'Basic', 'Gold', 'Entry'])).toEqual(['gold', 'entry', 'basic', 'pro'])
})
