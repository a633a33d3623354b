import {Refusal} from '../Refusal'
import type {CloudPart, Fields} from '../types'
import {myServices} from './data/myServices'
import {noPlan, petCare, petStorage, type Service, servicesOf} from './data/services'
import {asBanner, asService} from './offerViews'

const WATCHES_PETS = 'c36'
const WITHOUT_LIST = 'c38'

/** What the app offers for a camera, and the services that a user has. */
export function createOffersPart(): CloudPart {
  const of = ({deviceId}: Fields): Service[] => servicesOf[String(deviceId)] ?? noPlan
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
      'vas.userentrance.GetMyVasServiceInfoNeutralization': () => ({serviceList: myServices}),
    },
  }
}
