import {ApiError} from '../ApiError'
import type {Methods} from '../types'
import {promotionsByCode} from './data/promotions'

/** Creates the methods for promotions and the user's country. */
export function createPromotionMethods(): Methods {
  return {
    'vas.activity.GetInfoByActivityCode': ({code}) => {
      if (!code) return {modeItemList: []}
      const activity = promotionsByCode[String(code)]
      if (!activity) throw new ApiError(10001, `unknown promotion ${code}`)
      return activity
    },
    'user.info.GetUserInfo': (_data, {country}) => ({country}),
  }
}
