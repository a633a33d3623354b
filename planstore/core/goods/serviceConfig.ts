import type {ChargeType} from '../types'

interface ServiceConfig {
  /** Display protocol of recommended offers. */
  recommendProtocol: string
  /** Whether the plan family has grades. */
  isGradedCategory: boolean
  /** Translation key of the service's name. */
  chargeTypeText: string
  /** Start of the resource names for banners and corner badges, both images and colors. */
  resourceStem: string
}

/** Differences between the plan families, apart from the options of their offers. */
export const serviceConfig: Record<ChargeType, ServiceConfig> = {
  vipStrategy: {
    recommendProtocol: 'vas_goods_list_recommend',
    isGradedCategory: true,
    chargeTypeText: 'qz_protect_headline',
    resourceStem: 'vas_vip_goods_',
  },
  aiInsightStrategy: {
    recommendProtocol: '',
    isGradedCategory: false,
    chargeTypeText: 'common_service_name_qz_insight',
    resourceStem: 'vas_aiInsightStrategy_goods_',
  },
}

const resourceParts = {
  bannerBg: 'banner_bg_',
  bannerIcon: 'banner_icon_',
  bannerTitle: 'banner_title_',
  cornerBGA: 'corner_bgA_',
  cornerBGB: 'corner_bgB_',
  cornerTextColor: 'corner_color_',
}

/** Returns the prefix of the resource names for a part of a banner or corner badge. */
export const resourcePrefix = (chargeType: ChargeType, part: keyof typeof resourceParts): string =>
  serviceConfig[chargeType].resourceStem + resourceParts[part]
