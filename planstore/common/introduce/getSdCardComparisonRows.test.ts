import {expect, test} from 'vitest'
import {getSdCardComparisonRows} from './getSdCardComparisonRows'

const OFFLINE_VIEW = 'service_introduction_compare_offline_view'

test.each([
  ['no benefits', {benefits: {}, names: [OFFLINE_VIEW]}],
  [
    'cloud storage',
    {
      benefits: {hasStorageStrategy: true},
      names: ['service_introduction_compare_safefy', OFFLINE_VIEW, 'service_introduction_compare_storage'],
    },
  ],
  [
    'security reports',
    {
      benefits: {hasSecurityReportStrategy: true},
      names: [OFFLINE_VIEW, 'service.enrichment.important.events', 'service.introduce.title.secure'],
    },
  ],
])('compares only what the plans on sale include: %s', (_case, {benefits, names}) => {
  expect(getSdCardComparisonRows(benefits).map(({name}) => name)).toEqual(names)
})
