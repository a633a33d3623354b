import type {PictureName} from '../../core/getRemoteSourceUri'
import type {CardName} from '../conversation/entries'

export interface CardLook {
  title: string
  subtitle?: string
  picture: PictureName
  /** Identifies the card's buttons in analytics events. */
  source: string
}

export interface QuestionCardLook extends CardLook {
  /** Icon in front of each question. */
  bullet: PictureName
  /** Whether refreshing shuffles the questions instead of showing the next page. */
  isShuffled?: boolean
}

type OwnLayout = 'commonFunction' | 'customerService'

export const questionCards: Record<Exclude<CardName, OwnLayout>, QuestionCardLook> = {
  deviceSetting: {
    title: 'agent_welcome_page_quick_settings_title',
    picture: 'ai_agent_icon_smart_butler',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_d',
    isShuffled: true,
  },
  accountManagement: {
    title: 'agent_welcome_page_account_management_title',
    picture: 'ai_agent_icon_smart_account',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_b',
  },
  searchCard: {
    title: 'agent_welcome_page_search_title',
    subtitle: 'agent_welcome_page_search_card_title',
    picture: 'ai_agent_icon_smart_search',
    source: 'search',
    bullet: 'agent_security_guarder_icon_recommended_today_e',
  },
  smartScene: {
    title: 'smart_scene',
    picture: 'ai_agent_icon_smart_secne',
    source: 'accountManagement',
    bullet: 'agent_security_guarder_icon_recommended_today_c',
  },
}

export const chipCard: CardLook = {
  title: 'agent_welcome_page_customer_title',
  subtitle: 'agent_welcome_page_customer_page_txt',
  picture: 'ai_agent_icon_smart_customer_service',
  source: 'customerService',
}

export const functionsCard: Omit<CardLook, 'source'> = {
  title: 'agent_recommend_module_app_setting',
  picture: 'ai_agent_icon_smart_common_functions',
}
