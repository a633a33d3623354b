import type {DataCacheState} from '../../core/models/dataCache'
import type {ImageName} from '../../core/pictures/pictures'

export interface InsightCard {
  picture: ImageName
  /** Translation keys of the title and the text. */
  title: string
  text: string
}

const card = (picture: ImageName, title: string, text = title): InsightCard => ({
  picture,
  title: `service_pro_ai_introduction_${title}_title`,
  text: `service_pro_ai_introduction_${text}_txt`,
})

/** Returns the cards that present the AI features of the highest grade, or none if the plans lack those features. */
export function getInsightCards(
  sold: Pick<DataCacheState, 'hasDescriptiveAlert' | 'hasMessagePushFilter' | 'hasSecurityReportStrategy'>,
): InsightCard[] {
  if (!sold.hasDescriptiveAlert) return []
  return [
    card('DescriptiveAlerts_top', 'descriptive_alerts'),
    sold.hasMessagePushFilter && card('MessagePushFilterIntroduceTop', 'smart_alert_filter'),
    card('Securitylerts_top', 'security_alerts'),
    sold.hasSecurityReportStrategy && card('SecurityReportIntroduceTop', 'security_report', 'dqr'),
    card('VideoSearch_top', 'video_search'),
  ].filter(entry => entry !== false)
}
