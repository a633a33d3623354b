import {createModel, type Models} from '@app/runtime/store/createModel'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {type CacheEntry, putEntry} from '@app/services/base/cacheList'
import type {Resources} from '../../shared/resourceColour'

interface RootModel extends Models<RootModel> {
  app: typeof app
  dataCacheOverSea: typeof dataCacheOverSea
}

export interface OfferEntry extends CacheEntry {
  /** As the server sent it: a list of services or one. */
  serviceList?: unknown
  chargeInfo?: unknown
  rn_version?: string
  app_version?: string
}
export interface ResourceEntry extends CacheEntry {
  resources?: Resources
}

/** Misspelt as they were first stored. */
const lists = {
  DeviceServiceListStroeNew: [] as OfferEntry[],
  DeviceServiceTab: [] as OfferEntry[],
  DeviceServiceListBannerStoreNew: [] as OfferEntry[],
  DeviceServiceListBannerStore: [] as OfferEntry[],
  PetCareServiceBannerStore: [] as OfferEntry[],
  CloudChargeInfoList: [] as OfferEntry[],
  SDCardStorageChargeInfoList: [] as OfferEntry[],
  middleInfo: [] as OfferEntry[],
  PetCareStorageChargeInfoList: [] as OfferEntry[],
  PetCareReplayChargeInfoList: [] as OfferEntry[],
}
export type OfferListName = keyof typeof lists

const app = createModel<RootModel>()({state: {}, reducers: {}})

/** What the phone keeps: the offers of each camera and user, and the looks of running promotions. */
const dataCacheOverSea = createModel<RootModel>()({
  state: {...lists, UserPromotionResourceList: [] as ResourceEntry[]},
  reducers: {
    keepOffers: (state, {list, key, fields}: {list: OfferListName; key: string; fields: Partial<OfferEntry>}) => ({
      ...state,
      [list]: putEntry(state[list], key, fields),
    }),
    keepResources: (state, {key, resources}: {key: string; resources: Resources}) => ({
      ...state,
      UserPromotionResourceList: putEntry(state.UserPromotionResourceList, key, {resources}),
    }),
  },
})

export const offerStore = createPluginStore<RootModel>(
  {app, dataCacheOverSea},
  {key: 'recommend', keyPrefix: 'addService_', whitelist: ['dataCacheOverSea']},
)
export const {dispatch, readStore, useStore} = offerStore
