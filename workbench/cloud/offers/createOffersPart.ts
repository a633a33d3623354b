import {Refusal} from '../Refusal'
import type {CloudPart, Fields, Methods} from '../types'
import {extrasOf, petCare, petStorage, WITHOUT_OFFERS} from './data/services'
import {asBanner, asService} from './offerViews'
import {type Ask, servicesFor, userServices} from './planServices'

const WATCHES_PETS = 'c36'
const WITHOUT_LIST = 'c38'

/**
 * Creates the methods that return the services offered for a camera and the services of a user. Plans come from the
 * methods of the plan store.
 */
export function createOffersPart(store: Methods): CloudPart {
  const ask: Ask = (method, data = {}) => store[method]?.(data, {}) as Fields
  function of(data: Fields) {
    if (data.deviceId === WITHOUT_OFFERS) return []
    const [plan, ...insight] = servicesFor(data, ask)
    return [plan, ...(extrasOf[String(data.deviceId)] ?? []), ...insight]
  }
  return {
    methods: {
      'vas.appmanage.GetGeneralVasStrategyRecommend'(data) {
        const isForPets = data.chargeTypes === petCare.chargeType
        if (data.deviceId === WITHOUT_LIST) return {}
        if (isForPets) return {chargeDetail: data.deviceId === WATCHES_PETS ? [petCare] : []}
        const services = of(data)
        if (!services.length) throw new Refusal(12100, 'no services')
        return {chargeDetail: services.map(asBanner)}
      },
      'vas.appmanage.GetGeneralVasServiceStrategyInfo'(data) {
        if (data.deviceId === WITHOUT_LIST) return {}
        const kinds = String(data.chargeTypes).split(',')
        return {
          serviceList: of(data)
            .filter(({kind}) => kinds.includes(kind))
            .map(asService),
        }
      },
      'vas.appmanage.GetGeneralVasStorageDisplayInfo': ({deviceId}) => (deviceId === WATCHES_PETS ? petStorage : {}),
      'vas.appmanage.SetFreePop': () => ({}),
      'vas.userentrance.GetMyVasServiceInfoNeutralization': () => ({serviceList: userServices(ask)}),
    },
  }
}
