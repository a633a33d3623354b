import type {ImageName} from '../../core/images/getImage'
import type {DataCacheState} from '../../core/models/dataCache'

export interface InsightCard {
  image: ImageName
  /** Translation keys of the title and the text. */
  title: string
  text: string
}

/** Returns the cards that present the AI features of the highest grade, or none if the plans lack those features. */
export function getInsightCards(
  benefits: Pick<DataCacheState, 'hasDescriptiveAlert' | 'hasMessagePushFilter' | 'hasSecurityReportStrategy'>,
): InsightCard[] {
  if (!benefits.hasDescriptiveAlert) return []
  const cards: InsightCard[] = [
    {
      image: 'DescriptiveAlerts_top',
      title: 'service_pro_ai_introduction_descriptive_alerts_title',
      text: 'service_pro_ai_introduction_descriptive_alerts_txt',
    },
  ]
  if (benefits.hasMessagePushFilter) {
    cards.push({
      image: 'MessagePushFilterIntroduceTop',
      title: 'service_pro_ai_introduction_smart_alert_filter_title',
      text: 'service_pro_ai_introduction_smart_alert_filter_txt',
    })
  }
  cards.push({
    image: 'Securitylerts_top',
    title: 'service_pro_ai_introduction_security_alerts_title',
    text: 'service_pro_ai_introduction_security_alerts_txt',
  })
  if (benefits.hasSecurityReportStrategy) {
    cards.push({
      image: 'SecurityReportIntroduceTop',
      title: 'service_pro_ai_introduction_security_report_title',
      text: 'service_pro_ai_introduction_dqr_txt',
    })
  }
  cards.push({
    image: 'VideoSearch_top',
    title: 'service_pro_ai_introduction_video_search_title',
    text: 'service_pro_ai_introduction_video_search_txt',
  })
  return cards
}
