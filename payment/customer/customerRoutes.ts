import type {RouteTable} from '@app/runtime/plugin/types'
import type {KolvetraInfo} from '../core/types'

const FORM = 'UserCustomerInfo'
const COUNTRIES = 'CountryList'

/** Routes of the buyer's form and its country list, for the route table of a plug-in that takes payments. */
export const customerRoutes: RouteTable = {
  [FORM]: async () => (await import('./UserCustomerInfo')).UserCustomerInfo,
  [COUNTRIES]: async () => (await import('./CountryList')).CountryList,
}

/** Builds the part of the payment config that the partner edition needs to open the buyer's form. */
export const buildKolvetraInfo = (navigation: KolvetraInfo['navigation'], v_service_type: string): KolvetraInfo => ({
  navigation,
  v_service_type,
  UserCustomerInfoRouteName: FORM,
  CountryListRouteName: COUNTRIES,
  UserCustomerInfoModel: 'UserCustomerInfoModel',
})
