import type {RouteTable} from '@app/runtime/plugin/types'
import type {KolvetraInfo} from '../core/types'

const FORM = 'UserCustomerInfo'
const COUNTRIES = 'CountryList'

/** The buyer's form and its list of countries, for the route table of a plug-in that pays. */
export const customerRoutes: RouteTable = {
  [FORM]: async () => (await import('./UserCustomerInfo')).UserCustomerInfo,
  [COUNTRIES]: async () => (await import('./CountryList')).CountryList,
}

/** What each payment of the partner edition brings along, so that the form can open. */
export const kolvetraInfoFor = (navigation: KolvetraInfo['navigation'], v_service_type: string): KolvetraInfo => ({
  navigation,
  v_service_type,
  UserCustomerInfoRouteName: FORM,
  CountryListRouteName: COUNTRIES,
  UserCustomerInfoModel: 'UserCustomerInfoModel',
})
