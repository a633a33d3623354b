import type {ShopSettings} from '../../cloud/planstore/types'
import type {Phone} from '../createPhone'

const callPlanStore = async (phone: Phone, method: string, data?: object) =>
  (await phone.callCloud(`workbench.plans.${method}`, data)) as ShopSettings

export const fetchShopSettings = (phone: Phone) => callPlanStore(phone, 'Get')
export const setShopSettings = (phone: Phone, changes: Partial<ShopSettings>) => callPlanStore(phone, 'Set', changes)
