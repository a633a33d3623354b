import type {ImageName} from '../../core/pictures/pictures'

export interface IntroduceSlide {
  title: string
  text: string
  picture: ImageName
}

/** Returns the slides that present the features of the higher grades. `title` and `text` are translation keys. */
export function getIntroduceSlides(sold: {
  hasMessagePushFilter: boolean
  hasDailyQuickLook: boolean
}): IntroduceSlide[] {
  return [
    {
      title: 'service_benefit_video_search',
      text: 'service_video_search_benefit_description',
      picture: 'videoSearch_introduce',
    },
    {
      title: 'service_banner_descriptive_alerts',
      text: 'Service_descriptive_alerts_benefit_introduction',
      picture: 'aiInsight_introduce',
    },
    {
      title: 'play_events_filter_security_alerts',
      text: 'service_security_alerts_benefit_description',
      picture: 'securityAlerts_introduce',
    },
    ...(sold.hasMessagePushFilter
      ? [
          {
            title: 'service_smart_alert_filter_name',
            text: 'service_ai_message_filter_long_intro',
            picture: 'MessagePushFilter_introduce' as const,
          },
        ]
      : []),
    ...(sold.hasDailyQuickLook
      ? [
          {
            title: 'service_ai_insight_ai_dqr_benefit_name',
            text: 'service_ai_daily_quick_review_short_intro',
            picture: 'DailyQuickLook_introduce' as const,
          },
        ]
      : []),
  ]
}
