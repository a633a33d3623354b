import {expect, test} from 'vitest'
import {getInsightCards} from './getInsightCards'

const noBenefits = {hasDescriptiveAlert: false, hasMessagePushFilter: false, hasSecurityReportStrategy: false}

test('presents no AI features if the plans lack descriptive alerts, even if they include others', () => {
  expect(getInsightCards({...noBenefits, hasMessagePushFilter: true})).toEqual([])
})

test('presents security alerts and video search along with descriptive alerts', () => {
  const cards = getInsightCards({...noBenefits, hasDescriptiveAlert: true})
  expect(cards.map(({title}) => title)).toEqual([
    'service_pro_ai_introduction_descriptive_alerts_title',
    'service_pro_ai_introduction_security_alerts_title',
    'service_pro_ai_introduction_video_search_title',
  ])
})
