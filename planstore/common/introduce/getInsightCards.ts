import type {ImageName} from '../../core/images/getImage'
import type {DataCacheState} from '../../core/models/dataCache'

export interface InsightCard {
  image: ImageName
  /** Translation keys of the title and the text. */
  title: string
  text: string
}

const card = (image: ImageName, title: string, text = title): InsightCard => ({
  image,
  title: `service_pro_ai_introduction_${title}_title`,
  text: `service_pro_ai_introduction_${text}_txt`,
})

/** Returns the cards that present the AI features of the highest grade, or none if the plans lack those features. */
export function getInsightCards(
  benefits: Pick<DataCacheState, 'hasDescriptiveAlert' | 'hasMessagePushFilter' | 'hasSecurityReportStrategy'>,
): InsightCard[] {
  if (!benefits.hasDescriptiveAlert) return []
  return [
    card('DescriptiveAlerts_top', 'descriptive_alerts'),
    benefits.hasMessagePushFilter && card('MessagePushFilterIntroduceTop', 'smart_alert_filter'),
    card('Securitylerts_top', 'security_alerts'),
    benefits.hasSecurityReportStrategy && card('SecurityReportIntroduceTop', 'security_report', 'dqr'),
    card('VideoSearch_top', 'video_search'),
  ].filter(entry => entry !== false)
}
