import type {ImageName} from '../../core/images/getImage'

/** `title` and `text` are translation keys. */
export interface IntroduceSlide {
  title: string
  text: string
  image: ImageName
}

/** Returns the slides that present the features of the higher grades. */
export function getIntroduceSlides(benefits: {
  hasMessagePushFilter: boolean
  hasDailyQuickLook: boolean
}): IntroduceSlide[] {
  const slides: IntroduceSlide[] = [
    {
      title: 'service_benefit_video_search',
      text: 'service_video_search_benefit_description',
      image: 'videoSearch_introduce',
    },
    {
      title: 'service_banner_descriptive_alerts',
      text: 'Service_descriptive_alerts_benefit_introduction',
      image: 'aiInsight_introduce',
    },
    {
      title: 'play_events_filter_security_alerts',
      text: 'service_security_alerts_benefit_description',
      image: 'securityAlerts_introduce',
    },
  ]
  if (benefits.hasMessagePushFilter) {
    slides.push({
      title: 'service_smart_alert_filter_name',
      text: 'service_ai_message_filter_long_intro',
      image: 'MessagePushFilter_introduce',
    })
  }
  if (benefits.hasDailyQuickLook) {
    slides.push({
      title: 'service_ai_insight_ai_dqr_benefit_name',
      text: 'service_ai_daily_quick_review_short_intro',
      image: 'DailyQuickLook_introduce',
    })
  }
  return slides
}
