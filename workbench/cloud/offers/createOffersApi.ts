import {ApiError} from '../ApiError'
import {sampleCameras} from '../household/sampleCameras'
import type {CloudApi, Fields, Methods} from '../types'
import {extraServices, petCare, petCareStorageInfo, type Service} from './data/services'
import {getPlanServices, getUserServices, type PlanStoreCall} from './planServices'
import {toBannerRecord, toServiceRecord} from './serviceRecords'

const PET_CAMERA_ID = sampleCameras.withPetCare.deviceId
/** Camera without services. */
const NO_OFFERS_CAMERA_ID = sampleCameras.offline.deviceId
/** Camera for which the response contains no list. */
const NO_LIST_CAMERA_ID = sampleCameras.withoutEntryPlan.deviceId

/** Creates the methods for service offers and My services. Plan data comes from the simulated plan store. */
export function createOffersApi(planStoreMethods: Methods): CloudApi {
  const callPlanStore: PlanStoreCall = (method, data = {}) => planStoreMethods[method]?.(data, {}) as Fields
  function getServices(data: Fields): Service[] {
    if (data.deviceId === NO_OFFERS_CAMERA_ID) return []
    const {plan, insight} = getPlanServices(data, callPlanStore)
    const services = [plan, ...(extraServices[String(data.deviceId)] ?? [])]
    return insight ? [...services, insight] : services
  }
  return {
    methods: {
      'vas.appmanage.GetGeneralVasStrategyRecommend'(data) {
        if (data.deviceId === NO_LIST_CAMERA_ID) return {}
        if (data.chargeTypes === petCare.chargeType)
          return {chargeDetail: data.deviceId === PET_CAMERA_ID ? [petCare] : []}
        const services = getServices(data)
        if (!services.length) throw new ApiError(12100, 'no services')
        return {chargeDetail: services.map(toBannerRecord)}
      },
      'vas.appmanage.GetGeneralVasServiceStrategyInfo'(data) {
        if (data.deviceId === NO_LIST_CAMERA_ID) return {}
        const kinds = String(data.chargeTypes).split(',')
        const services = getServices(data).filter(({kind}) => kinds.includes(kind))
        return {serviceList: services.map(toServiceRecord)}
      },
      'vas.appmanage.GetGeneralVasStorageDisplayInfo': ({deviceId}) =>
        deviceId === PET_CAMERA_ID ? petCareStorageInfo : {},
      'vas.appmanage.SetFreePop': () => ({}),
      'vas.userentrance.GetMyVasServiceInfoNeutralization': () => ({serviceList: getUserServices(callPlanStore)}),
    },
  }
}
