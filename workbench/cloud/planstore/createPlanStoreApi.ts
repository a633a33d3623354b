import type {CloudApi, Methods} from '../types'
import {applyScheduledDowngrades} from './applyScheduledDowngrades'
import {createCameraMethods} from './createCameraMethods'
import {createCameraScreenMethods} from './createCameraScreenMethods'
import {createFreePlanMethods} from './createFreePlanMethods'
import {createGiftCardMethods} from './createGiftCardMethods'
import {createOfferMethods} from './createOfferMethods'
import {createPlanChangeMethods} from './createPlanChangeMethods'
import {createPlanMethods} from './createPlanMethods'
import {createPromotionMethods} from './createPromotionMethods'
import {createServiceSwitchMethods} from './createServiceSwitchMethods'
import {createShop, type ShopOptions} from './createShop'

/** Creates the simulated plan store with its plans, offers and cameras. */
export function createPlanStoreApi(options: ShopOptions): CloudApi {
  const shop = createShop(options)
  const methods: Methods = {
    ...createOfferMethods(shop),
    ...createPlanMethods(shop),
    ...createCameraMethods(shop),
    ...createPlanChangeMethods(shop),
    ...createCameraScreenMethods(shop),
    ...createFreePlanMethods(shop),
    ...createGiftCardMethods(shop),
    ...createPromotionMethods(),
    ...createServiceSwitchMethods(shop),
    'workbench.plans.Get': () => shop.settings,
    'workbench.plans.Set': changes => Object.assign(shop.settings, changes),
  }
  const applyDowngradesBefore =
    (method: Methods[string]): Methods[string] =>
    (data, client) => {
      applyScheduledDowngrades(shop)
      return method(data, client)
    }
  return {
    methods: Object.fromEntries(Object.entries(methods).map(([name, method]) => [name, applyDowngradesBefore(method)])),
  }
}
