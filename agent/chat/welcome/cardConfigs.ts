import type {ImageName} from '../../core/getRemoteSourceUri'
import type {CardName} from '../conversation/entries'

export interface CardConfig {
  titleKey: string
  subtitleKey?: string
  image: ImageName
  /** Part of the element IDs of the card's buttons. Three cards share the same IDs. */
  source: string
}

export interface QuestionCardConfig extends CardConfig {
  /** Icon in front of each question. */
  bullet: ImageName
  /** Whether refreshing shuffles the questions instead of showing the next page. */
  isShuffled?: boolean
}

/** Cards that don't list their questions one below the other. */
type OwnLayout = 'commonFunction' | 'customerService'

export const questionCardConfigs: Record<Exclude<CardName, OwnLayout>, QuestionCardConfig> = {
  deviceSetting: {
    titleKey: 'agent_welcome_page_quick_settings_title',
    image: 'ai_agent_icon_smart_butler',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_d',
    isShuffled: true,
  },
  accountManagement: {
    titleKey: 'agent_welcome_page_account_management_title',
    image: 'ai_agent_icon_smart_account',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_b',
  },
  searchCard: {
    titleKey: 'agent_welcome_page_search_title',
    subtitleKey: 'agent_welcome_page_search_card_title',
    image: 'ai_agent_icon_smart_search',
    source: 'search',
    bullet: 'agent_security_guarder_icon_recommended_today_e',
  },
  smartScene: {
    titleKey: 'smart_scene',
    image: 'ai_agent_icon_smart_secne',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_c',
  },
}

export const chipCardConfig: CardConfig = {
  titleKey: 'agent_welcome_page_customer_title',
  subtitleKey: 'agent_welcome_page_customer_page_txt',
  image: 'ai_agent_icon_smart_customer_service',
  source: 'customerService',
}

export const functionsCardConfig: Omit<CardConfig, 'source'> = {
  titleKey: 'agent_recommend_module_app_setting',
  image: 'ai_agent_icon_smart_common_functions',
}
