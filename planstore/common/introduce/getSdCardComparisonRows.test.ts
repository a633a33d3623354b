import {expect, test} from 'vitest'
import {getSdCardComparisonRows} from './getSdCardComparisonRows'

const SAFETY = 'service_introduction_compare_safefy'
const OFFLINE_VIEW = 'service_introduction_compare_offline_view'
const STORAGE_SPACE = 'service_introduction_compare_storage'
const IMPORTANT_EVENTS = 'service.enrichment.important.events'
const SECURITY_REPORT = 'service.introduce.title.secure'

test.each([
  ['viewing recordings while the camera is offline', {benefits: {}, names: [OFFLINE_VIEW]}],
  [
    'also safety and space if a plan on sale includes cloud storage',
    {benefits: {hasStorageStrategy: true}, names: [SAFETY, OFFLINE_VIEW, STORAGE_SPACE]},
  ],
  [
    'also reports and important events if a plan on sale includes security reports',
    {benefits: {hasSecurityReportStrategy: true}, names: [OFFLINE_VIEW, IMPORTANT_EVENTS, SECURITY_REPORT]},
  ],
])('compares %s', (_case, {benefits, names}) => {
  expect(getSdCardComparisonRows(benefits).map(({name}) => name)).toEqual(names)
})
