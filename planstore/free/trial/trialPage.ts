import {isSameId} from '@app/runtime/parse/isSameId'
import {type PriceTag, toPriceTag} from '../../common/prices/toPriceTag'
import type {FreePlans} from '../../core/goods/parseFreePlans'
import {isForSale} from '../../core/goods/parseOffers'
import type {Goods} from '../../core/goods/types'
import {isSameGrade} from '../../core/grades/grades'
import type {Amount, Id} from '../../core/types'
import {isTrial, type Offer} from '../types'
import {emptyTrialContent, type TrialContent} from './parseTrialContent'

/** Free offers that the screen shows, and the promotions that replace the trials if there are any. */
export interface TrialOffers extends Pick<FreePlans, 'newFreeConfigFlag' | 'plainFree' | 'trials'> {
  promotions: Goods[]
}

export interface LoadedTrialOffers extends TrialOffers {
  /** Whether the camera can still get one of the offers. */
  canFree: boolean
}

export const hasAnyOffer = ({plainFree, trials, promotions}: TrialOffers): boolean =>
  Boolean(plainFree || trials.length || promotions.length)

/** Drops trials that can't be sold, and adds the promotions. */
export function toTrialOffers(freePlans: FreePlans, promotions: Goods[] = []): LoadedTrialOffers {
  const {canFree, newFreeConfigFlag, plainFree} = freePlans
  const trials = freePlans.trials.filter(isForSale)
  const offers = {newFreeConfigFlag, plainFree, trials, promotions}
  return {...offers, canFree: canFree && hasAnyOffer(offers)}
}

/** State of the free trial screen, from which everything it shows is derived. */
export interface TrialPageState extends TrialOffers {
  /** Whether the offers are from the cache or the previous screen, so that their prices may have changed. */
  isCached: boolean
  /** Whether the offers couldn't be fetched, so that the cached ones on the screen can't be sold. */
  isOutdated: boolean
  /** Server's latest content for the screen. */
  content: TrialContent
  /** ID of the offer that was last shown as selected. */
  chosenId?: Id | undefined
  /** ID of the offer to preselect. If it isn't available, an offer of the grade `initLevel` is preselected. */
  initGoodsId?: Id | undefined
  initLevel?: string | undefined
}

export const emptyTrialPage: TrialPageState = {
  trials: [],
  promotions: [],
  newFreeConfigFlag: false,
  isCached: false,
  isOutdated: false,
  content: emptyTrialContent,
}

export const getShownOffers = ({trials, promotions}: TrialPageState): Offer[] =>
  promotions.length ? promotions : trials

/** Returns the selected offer with its latest data, or the initial selection if that offer is no longer available. */
export function getChosenOffer(page: TrialPageState): Offer | undefined {
  const {chosenId, initGoodsId, initLevel, trials, promotions} = page
  const offers = getShownOffers(page)
  const findOffer = (id?: Id) => offers.find(({goodsId}) => isSameId(goodsId, id))
  const requestedOffer = findOffer(chosenId) ?? findOffer(initGoodsId)
  if (requestedOffer) return requestedOffer

  // A requested grade refers to the trials, so it's ignored if promotions replace them.
  if (initLevel && !promotions.length) {
    const trialOfGrade = trials.find(({grade}) => isSameGrade(grade, initLevel))
    if (trialOfGrade) return trialOfGrade
  }
  return offers[0]
}

/** Returns the amount that the user pays now. */
export const getAmountDue = (offer: Offer): Amount => (isTrial(offer) ? 0 : offer.price.displayPrice)

export const getOfferPriceTag = (offer: Offer): PriceTag =>
  isTrial(offer) ? toPriceTag(offer, 0, offer.trial.serviceTime) : toPriceTag(offer)

/** Returns the current price and terms of an offer that was shown, or undefined if it can't be sold. */
export function getCurrentPriceTag(page: TrialPageState, shownOffer: Offer): PriceTag | undefined {
  const {trials, promotions, isOutdated} = page
  if (isOutdated) return undefined
  const currentOffers: Offer[] = isTrial(shownOffer) ? trials : promotions
  const currentOffer = currentOffers.find(({goodsId}) => isSameId(goodsId, shownOffer.goodsId))
  return currentOffer && getOfferPriceTag(currentOffer)
}
