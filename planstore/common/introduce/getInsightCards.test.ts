import {expect, test} from 'vitest'
import {getInsightCards} from './getInsightCards'

const noBenefits = {hasDescriptiveAlert: false, hasMessagePushFilter: false, hasSecurityReportStrategy: false}

test('returns no cards unless the plans include descriptive alerts', () => {
  expect(getInsightCards({...noBenefits, hasMessagePushFilter: true})).toEqual([])
  expect(getInsightCards({...noBenefits, hasDescriptiveAlert: true})).toMatchObject([
    {image: 'DescriptiveAlerts_top'},
    {image: 'Securitylerts_top'},
    {image: 'VideoSearch_top'},
  ])
})
