import {dispatch} from '../core/appModel'
import {parsePersonalizedContent} from '../core/personalization'
import {parseStrings} from '../core/records/fields'
import {parsePromotionResources} from '../core/resources'
import {getDisplayResultNew, getPromotion, getPromotionResources} from '../core/services/resources'

const DISCOUNT_PROTOCOL = 'vas_strategy_interaction_discount_vipStrategy'

/** Fetches whether there is a promotion for the user. */
export async function fetchPromotionStatus(): Promise<void> {
  try {
    const {exist, activityList, activityIdList} = await getPromotion()
    const activities = parseStrings(activityList)
    dispatch.app.update({
      promotionType: exist ? 'blackFriday' : activities.includes('INSTALLATION_WORKER') ? 'installation' : undefined,
      promotionFlag: Boolean(exist) || activities.length > 0,
      promotionActivityList: Array.isArray(activityIdList) ? activityIdList.map(String) : [],
    })
  } finally {
    dispatch.app.update({promotionGet: true})
  }
}

/** Loads the images, colors and texts that screens use during a promotion. */
export async function fetchPromotionResources(): Promise<void> {
  const {resourceMap} = await getPromotionResources()
  dispatch.app.update({promotionResources: parsePromotionResources(resourceMap)})
}

/** Fetches whether to offer the user a discount along with a free plan. */
export async function fetchFreePlanDiscount(enterFrom: string): Promise<void> {
  const answer = await getDisplayResultNew({
    humanActivity: '0',
    enterFrom,
    displayProtocolList: [DISCOUNT_PROTOCOL],
  })
  const offers = parsePersonalizedContent(answer).flatMap(({protocol, indexId, items}) => {
    const interaction = items.find(({type}) => type === 'interaction')
    return protocol === DISCOUNT_PROTOCOL && interaction ? {content: interaction.content, indexId} : []
  })
  const last = offers.at(-1)
  dispatch.app.update({
    showFreeStrategyPromotion: last?.content === 'release_group',
    showFreeStrategyPromotionIndexId: last?.indexId,
    showFreeStrategyPromotionGet: true,
  })
}
