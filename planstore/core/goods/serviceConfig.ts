import type {ChargeType} from '../types'

interface ServiceConfig {
  /** The display protocol of recommended offers. */
  recommendProtocol: string
  /** The page shows a tab for each grade. */
  isGradedCategory: boolean
  /** The key of the service's name. */
  chargeTypeText: string
  /** The beginning of the names of its banners' and corners' pictures and colours. */
  protocols: string
}

/** What the families of plans differ in, besides what can be chosen. */
export const serviceConfig: Record<ChargeType, ServiceConfig> = {
  vipStrategy: {
    recommendProtocol: 'vas_goods_list_recommend',
    isGradedCategory: true,
    chargeTypeText: 'qz_protect_headline',
    protocols: 'vas_vip_goods_',
  },
  aiInsightStrategy: {
    recommendProtocol: '',
    isGradedCategory: false,
    chargeTypeText: 'common_service_name_qz_insight',
    protocols: 'vas_aiInsightStrategy_goods_',
  },
}

const parts = {
  bannerBg: 'banner_bg_',
  bannerIcon: 'banner_icon_',
  bannerTitle: 'banner_title_',
  cornerBGA: 'corner_bgA_',
  cornerBGB: 'corner_bgB_',
  cornerTextColor: 'corner_color_',
}

/** How the key of a banner's or a corner's resource begins. */
export const resourcePrefix = (chargeType: ChargeType, part: keyof typeof parts): string =>
  serviceConfig[chargeType].protocols + parts[part]
