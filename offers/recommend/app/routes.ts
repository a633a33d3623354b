import type {RouteTable} from '@app/runtime/plugin/types'

type Banners = typeof import('../banners/banners')
type Cards = typeof import('../cards/cards')
const createBannerLoader = (name: keyof Banners) => async () => (await import('../banners/banners'))[name]
const createCardLoader = (name: keyof Cards) => async () => (await import('../cards/cards'))[name]

/** Loaders of all views, by route name. */
export const routes = {
  ServiceListPro: async () => (await import('../list/ServiceTab')).ServiceListPro,
  ServiceListPage: async () => (await import('../list/ServicePage')).ServiceListPage,
  ServiceListBannerPro: createBannerLoader('ServiceListBannerPro'),
  ServiceListBannerNew: createBannerLoader('ServiceListBannerNew'),
  ServiceListMiddle: createBannerLoader('ServiceListMiddle'),
  PetCareServiceMiddle: createBannerLoader('PetCareServiceMiddle'),
  CloudStorageEmpty: createCardLoader('CloudStorageEmpty'),
  SDCardStorage: createCardLoader('SDCardStorage'),
  ReplayCloudStorageEmpty: createCardLoader('ReplayCloudStorageEmpty'),
  ReplaySDCardStorage: createCardLoader('ReplaySDCardStorage'),
  PetCareReplayCloudStorageEmpty: createCardLoader('PetCareReplayCloudStorageEmpty'),
  PetCareStorageManagementEmpty: createCardLoader('PetCareStorageManagementEmpty'),
  AddServiceStrategyModal: async () => (await import('../popups/PlanSheet')).PlanSheet,
  AddServiceAgentModal: async () => (await import('../popups/AgentModal')).AgentModal,
  AddServiceFloatCard: async () => (await import('../popups/FloatCard')).FloatCard,
  AddServiceServiceListEntrance: async () => (await import('../popups/ServiceListEntrance')).ServiceListEntrance,
  AddServiceServiceListCard: async () => (await import('../popups/ServiceListCard')).ServiceListCard,
} satisfies RouteTable
