import {sampleCameras} from '../../household/sampleCameras'
import {ORIGIN_PLACEHOLDER} from '../../originPlaceholder'
import {type DisplayRule, MONTH} from '../types'

/** Creates a part of a rule's content. `thingType` says what `content` is. */
const createThing = (indexId: string, content: string, thingType = 'text') => ({
  indexId,
  thingItems: [{thingType, content}],
})
const createBenefitTitle = (indexId: string, rightsInstId: string, content: string) => ({
  indexId,
  thingItems: [
    {thingType: 'rightInst', content: rightsInstId},
    {thingType: 'text', content},
  ],
})

const noPlanRule = {
  protocol: 'vas_goods_interaction_display_styleV2_vipStrategy',
  things: [createThing('page-no-plan', 'release_group', 'interaction')],
}

/** Creates a rule that adds users to a group of an A/B test, for which the app has another layout or a popup. */
const createReleaseGroupRule = (protocol: string, releaseGroup: string, when: DisplayRule['when']): DisplayRule => ({
  protocol,
  when,
  things: [createThing(`${protocol}-${releaseGroup}`, releaseGroup, 'interaction')],
})

const createTestGroupRules = (displayGroup: '1' | '2'): DisplayRule[] => [
  createReleaseGroupRule('vas_year_strategy_display_style_vipStrategy', `release_group${displayGroup}`, {displayGroup}),
  createReleaseGroupRule('vas_free_strategy_retrieve_pop_vipStrategy', `release_group${displayGroup}`, {displayGroup}),
  // Both groups get the popup that offers the yearly trial.
  createReleaseGroupRule('vas_year_strategy_switch_pop_style_vipStrategy', 'release_group', {displayGroup}),
]

/** Rules by which the server selects texts, images and layouts. The first one that applies to a request counts. */
export const displayRules: DisplayRule[] = [
  {...noPlanRule, enterFrom: 'demo_noPlan'},
  {...noPlanRule, deviceId: sampleCameras.withMemoryCard.deviceId},
  {
    protocol: 'vas_goods_servicetime_sort_vipStrategy',
    enterFrom: 'demo_year',
    things: [createThing('time-year', JSON.stringify({propValue: MONTH, multiple: 12}), 'spec_serviceTime')],
  },
  {protocol: 'vas_goods_title_vipStrategy', things: [createThing('title-watch', "Protection while you're away")]},
  {
    protocol: 'vas_goods_picture_vipStrategy',
    things: [
      createThing('picture-cloud', `${ORIGIN_PLACEHOLDER}/webfrontstatic/planstore_sample/night.png`, 'picture'),
    ],
  },
  {
    protocol: 'vas_goods_rights_descript_vipStrategy',
    things: [
      createBenefitTitle('right-describe', 'DescriptiveAlert-Plus', 'Alerts that describe what happened'),
      createBenefitTitle('right-filter', 'messagePushFilter-Plus', 'Get only the alerts that matter'),
    ],
  },
  {
    protocol: 'vas_goods_retrieve_pop_vipStrategy',
    things: [createThing('offer-on-leaving', 'release_group', 'interaction')],
  },
  // Layout and popups of the trials.
  ...createTestGroupRules('1'),
  ...createTestGroupRules('2'),
  createReleaseGroupRule('vas_strategy_interaction_discount_vipStrategy', 'release_group', {promotion: true}),
  {
    protocol: 'vas_strategy_goods_title_vipStrategy',
    things: [
      createBenefitTitle(
        'title-describe',
        'DescriptiveAlert-Plus, DescriptiveAlert-Pro',
        'Alerts that describe what happened',
      ),
    ],
  },
  {
    protocol: 'vas_interaction_thirdPartyPayment_vipStrategy',
    enterFrom: 'messagePushForAnroidPay',
    things: [createThing('other-pay', 'release_group', 'interaction')],
  },
]
