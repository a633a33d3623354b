import type {RouteTable} from '@app/runtime/plugin/types'

type Banners = typeof import('../banners/banners')
type Cards = typeof import('../cards/cards')
const banner = (name: keyof Banners) => async () => (await import('../banners/banners'))[name]
const card = (name: keyof Cards) => async () => (await import('../cards/cards'))[name]

/** Loaders of all views, by route name. */
export const routes = {
  ServiceListPro: async () => (await import('../list/ServiceTab')).ServiceListPro,
  ServiceListPage: async () => (await import('../list/ServicePage')).ServiceListPage,
  ServiceListBannerPro: banner('ServiceListBannerPro'),
  ServiceListBannerNew: banner('ServiceListBannerNew'),
  ServiceListMiddle: banner('ServiceListMiddle'),
  PetCareServiceMiddle: banner('PetCareServiceMiddle'),
  CloudStorageEmpty: card('CloudStorageEmpty'),
  SDCardStorage: card('SDCardStorage'),
  ReplayCloudStorageEmpty: card('ReplayCloudStorageEmpty'),
  ReplaySDCardStorage: card('ReplaySDCardStorage'),
  PetCareReplayCloudStorageEmpty: card('PetCareReplayCloudStorageEmpty'),
  PetCareStorageManagementEmpty: card('PetCareStorageManagementEmpty'),
  AddServiceStrategyModal: async () => (await import('../popups/PlanSheet')).PlanSheet,
  AddServiceAgentModal: async () => (await import('../popups/AgentModal')).AgentModal,
  AddServiceFloatCard: async () => (await import('../popups/FloatCard')).FloatCard,
  AddServiceServiceListEntrance: async () => (await import('../popups/ServiceListEntrance')).ServiceListEntrance,
  AddServiceServiceListCard: async () => (await import('../popups/ServiceListCard')).ServiceListCard,
} satisfies RouteTable
