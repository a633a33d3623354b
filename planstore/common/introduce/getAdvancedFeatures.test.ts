import {expect, test} from 'vitest'
import {getAdvancedFeatures} from './getAdvancedFeatures'

const CLOUD_STORAGE = 'cloudStorageDetail.strategyCard.cloudStorage'
const otherStandardFeatures = [
  'service.introduce.title.share',
  'service.introduce.title.sdcard',
  'device.abnormal.inspection',
  'service.introduce.title.secure',
]

const standardBenefits = {
  hasAIRight: false,
  hasContinuousCloudStorageRight: false,
  hasDescriptiveAlert: false,
  hasSecurityAlerts: false,
  hasVideoSearch: false,
  introduceExplain: [{protocolKey: 'service_introduction_CloudStorage_text', content: 'Safe'}],
}
const getTitles = (benefits: typeof standardBenefits) => getAdvancedFeatures(benefits).map(({title}) => title)

test('presents the standard features of all plans', () => {
  expect(getTitles(standardBenefits)).toEqual([CLOUD_STORAGE, ...otherStandardFeatures])
})

test('presents no features until the server has sent its texts', () => {
  expect(getTitles({...standardBenefits, hasAIRight: true, introduceExplain: []})).toEqual([])
})

test('presents video search and security alerts unless the plans include descriptive alerts', () => {
  const benefits = {...standardBenefits, hasVideoSearch: true, hasSecurityAlerts: true}
  expect(getTitles(benefits)).toEqual([
    CLOUD_STORAGE,
    'service_benefit_video_search',
    'play_events_filter_security_alerts',
    ...otherStandardFeatures,
  ])
  // With descriptive alerts, `AiInsightBanner` presents both.
  expect(getTitles({...benefits, hasDescriptiveAlert: true})).toEqual([CLOUD_STORAGE, ...otherStandardFeatures])
})
