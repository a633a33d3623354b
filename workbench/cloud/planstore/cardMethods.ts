import {settings} from '@app/runtime/edition/settings'
import {listOf} from '../household/access'
import {userCipher} from '../payment/userCipher'
import type {Fields, Methods} from '../types'
import {describedRightsOf} from './data/rights'
import {lensOf} from './find'
import {plansOf} from './planRecords'
import {type Grade, MONTH, type Shop} from './types'

interface Card {
  grade: Grade
  serviceTime: number
  cameras: number
  /** Goods that the card pays for. Only set for point cards. */
  goodsId?: number
  /** Only set for cards that are limited to the platform's own cameras. */
  cardType?: 'PaasVipStrategy'
  state: 'cardExistCanUse' | 'cardExistAlreadyUsed' | 'cardExistAlreadyUsedByCurrentUser' | 'cardExpired'
}

/** Creates the methods for gift cards and point cards, which users redeem by the printed number. */
export function cardMethods(shop: Shop): Methods {
  const card: Card = {grade: 'Plus', serviceTime: MONTH, cameras: 1, state: 'cardExistCanUse'}
  const cards = new Map<string, Card>([
    ['GIFT0001', {...card}],
    ['POINT0002', {...card, goodsId: 172}],
    ['CARD0031', {...card, grade: 'Basic', cameras: 2}],
    ['GOODS0032', {...card, grade: 'Entry', goodsId: 181}],
    ['PAAS0033', {...card, cameras: 2, cardType: 'PaasVipStrategy'}],
    ['USED0003', {...card, state: 'cardExistAlreadyUsed'}],
    ['EXPIRED0004', {...card, state: 'cardExpired'}],
  ])
  const {decrypt} = userCipher(shop.user, settings.planStoreWord)
  const cardOf = ({cardNo}: Fields) => cards.get(decrypt(String(cardNo)).toUpperCase())

  function read(data: Fields) {
    const found = cardOf(data)
    if (found?.state !== 'cardExistCanUse') return {cardStatus: found?.state ?? 'cardNotExist'}
    const {grade, serviceTime, cameras, goodsId, cardType} = found
    const rights = describedRightsOf(grade)
    const attributes = {
      level: grade,
      serviceTime,
      channelNum: cameras,
      isNewCard: 1,
      attrList: JSON.stringify(rights),
      cardType,
    }
    return {
      cardStatus: found.state,
      goodsId,
      attributes: Object.entries(attributes)
        .filter(([, value]) => value !== undefined)
        .map(([key, value]) => ({key, value: String(value)})),
    }
  }

  function consume(data: Fields) {
    const found = cardOf(data)
    if (!found) return {result: 'cardNotExist'}
    if (found.state !== 'cardExistCanUse') return {result: 'cardExistAlreadyUsed'}
    const lenses = listOf(data.devices).map(device => lensOf(shop, device).key)
    if (plansOf(shop).some(plan => plan.renews && plan.lenses.some(key => lenses.includes(key))))
      return {result: 'deviceExistAutoRenewal'}
    found.state = 'cardExistAlreadyUsedByCurrentUser'
    const {grade, serviceTime, cameras} = found
    const id = shop.newPlanId()
    const endsAt = Date.now() + serviceTime * 1000
    shop.plans.unshift({id, chargeType: 'vipStrategy', grade, serviceTime, cameras, renews: false, lenses, endsAt})
    return {result: 'success', strategyId: id}
  }

  return {'vas.pointcard.NewCardInfoGet': read, 'vas.pointcard.NewCardConsume': consume}
}
