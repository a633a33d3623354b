import {dispatch} from '../core/appModel'
import {parsePersonalizedContent} from '../core/personalization'
import {parseStrings} from '../core/records/fields'
import {parsePromotionResources} from '../core/resources'
import {getDisplayResultNew, getPromotion, getPromotionResources} from '../core/services/resources'

const DISCOUNT_PROTOCOL = 'vas_strategy_interaction_discount_vipStrategy'
/** Users are divided into groups by the server. Only this one gets the discount. */
const DISCOUNT_GROUP = 'release_group'

/** Fetches whether there is a promotion for the user. */
export async function fetchPromotionStatus(): Promise<void> {
  try {
    const {exist, activityList, activityIdList} = await getPromotion()
    const activities = parseStrings(activityList)
    dispatch.app.update({
      promotionType: getPromotionType(Boolean(exist), activities),
      promotionFlag: Boolean(exist) || activities.length > 0,
      promotionActivityList: Array.isArray(activityIdList) ? activityIdList.map(String) : [],
    })
  } finally {
    dispatch.app.update({promotionGet: true})
  }
}

function getPromotionType(isBlackFriday: boolean, activities: string[]) {
  if (isBlackFriday) return 'blackFriday'
  return activities.includes('INSTALLATION_WORKER') ? 'installation' : undefined
}

/** Loads the images, colors and texts that screens use during a promotion. */
export async function fetchPromotionResources(): Promise<void> {
  const {resourceMap} = await getPromotionResources()
  dispatch.app.update({promotionResources: parsePromotionResources(resourceMap)})
}

/** Fetches whether to offer the user a discount along with a free plan. */
export async function fetchFreePlanDiscount(enterFrom: string): Promise<void> {
  const response = await getDisplayResultNew(
    {humanActivity: '0', enterFrom, displayProtocolList: [DISCOUNT_PROTOCOL]},
    // The first screen shows its own message while offline.
    {quiet: true},
  )
  const lastDiscount = parsePersonalizedContent(response).findLast(
    ({protocol, items}) => protocol === DISCOUNT_PROTOCOL && items.some(isUserGroup),
  )
  const userGroup = lastDiscount?.items.find(isUserGroup)
  dispatch.app.update({
    showFreeStrategyPromotion: userGroup?.content === DISCOUNT_GROUP,
    showFreeStrategyPromotionIndexId: lastDiscount?.indexId,
    showFreeStrategyPromotionGet: true,
  })
}

const isUserGroup = ({type}: {type: string}) => type === 'interaction'
