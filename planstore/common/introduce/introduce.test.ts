import {expect, test} from 'vitest'
import {getAdvancedFeatures} from './getAdvancedFeatures'
import {getComparisonRows} from './getComparisonRows'
import {getInsightCards} from './getInsightCards'
import {getSdCardComparisonRows} from './getSdCardComparisonRows'
import {sortGrades} from './sortGrades'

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
])('with %j the SD card comparison has the rows %j', (sold, names) => {
  expect(getSdCardComparisonRows(sold).map(({name}) => name.replace('service_introduction_compare_', ''))).toEqual(
    names,
  )
})

test('leaves out benefits that no plan on sale includes', () => {
  expect(getComparisonRows({}).every(({isFree}) => isFree)).toBe(true)
  const rows = getComparisonRows({hasStorageStrategy: true, hasDeviceShareStrategy: true})
  expect(rows.map(({isFree}) => isFree)).toEqual([true, true, true, false])
})

test.each([
  ['the server has sent no texts', {hasAIRight: true, introduceExplain: []}, []],
  ['the plans include only the standard features', {}, ['cloudStorage', 'share', 'sdcard', 'inspection', 'secure']],
  [
    'the plans include search and alerts, but no descriptive alerts',
    {hasVideoSearch: true, hasSecurityAlerts: true},
    ['cloudStorage', 'search', 'alerts', 'share', 'sdcard', 'inspection', 'secure'],
  ],
  [
    'the plans include search, alerts and descriptive alerts',
    {hasVideoSearch: true, hasSecurityAlerts: true, hasDescriptiveAlert: true},
    ['cloudStorage', 'share', 'sdcard', 'inspection', 'secure'],
  ],
])('lists the right features when %s', (_case, sold, names) => {
  const titles = getAdvancedFeatures({...nothing, ...sold}).map(({title}) => title.split(/[._]/).at(-1))
  expect(titles).toEqual(names)
})

test('shows the AI cards only if the plans include descriptive alerts', () => {
  expect(getInsightCards({...nothing, hasMessagePushFilter: true})).toEqual([])
  expect(getInsightCards({...nothing, hasDescriptiveAlert: true})).toHaveLength(3)
})

test('sorts grades from lowest to highest, with unknown ones first', () => {
  expect(sortGrades(['Pro', 'Basic', 'Gold', 'Entry'])).toEqual(['gold', 'entry', 'basic', 'pro'])
})
