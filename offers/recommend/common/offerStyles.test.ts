import {getColors} from '@app/runtime/theme/getColors'
import {expect, test} from 'vitest'
import {parseOffer} from '../../shared/parseOffer'
import {getLabelColors, getOfferColors, getTitleColor} from './offerStyles'

const colors = getColors()
const offerColors = getOfferColors(colors, {
  vas_serviceList_banner_titleColor_vip_plus_2025: {color: '#111'},
  vas_serviceList_banner_titleColor_vip_basic_2025: 'https://example.com/image.png',
  // The server spells this key with a capital I.
  vas_serviceLIst_banner_titleColor_vip_default_2025: {color: '#222'},
})

test.each([
  ["the server's color for its grade", 'PLUS', '#111'],
  ["the theme's color if the server sends an image instead of a color", 'BASIC', colors.c213],
  ["the server's default color if its grade is unknown", 'GOLD', '#222'],
])('the title of a plan has %s', (_case, level, color) => {
  const plan = parseOffer({chargeType: 'vipStrategy', status: 'using', level}, 'banner')
  expect(getTitleColor(plan, offerColors)).toBe(color)
})

test('the label of a new plan stands out if the plan includes AI Insight', () => {
  // In banners, a plan without a status is new.
  const plan = parseOffer({chargeType: 'vipStrategy', supportAIInsight: true}, 'banner')
  expect(getLabelColors(plan, offerColors)).toBe(offerColors.newInsightLabel)
})
