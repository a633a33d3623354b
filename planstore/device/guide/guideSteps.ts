import {type GuideStep, getBenefitEntries} from '../rules/benefitEntries'
import type {ServicePage} from '../rules/buildServicePage'

export interface GuideStepInfo {
  name: GuideStep
  /** Translation keys of the explanation. */
  title: string
  text: string
  /** Whether the explanation is below the card instead of above it. */
  isExplanationBelow?: boolean
}

/** All steps of the guide, in order. */
const guideSteps: readonly GuideStepInfo[] = [
  {
    name: 'storageStrategy',
    title: 'common_share_device_cloud_recordings',
    text: 'onboarding_guide_view_cloud_storage',
    isExplanationBelow: true,
  },
  {name: 'videoSearch', title: 'service_benefit_video_search', text: 'onboarding_guide_video_search'},
  {name: 'descriptiveAlerts', title: 'service_banner_descriptive_alerts', text: 'onboarding_guide_descriptive_alerts'},
  {name: 'securityReportStrategy', title: 'service.safety.report', text: 'onboarding_guide_security_report'},
  {name: 'inspectionStrategy', title: 'inspection.home.title', text: 'onboarding_guide_device_health_guard'},
  {
    name: 'localRecordDownload',
    title: 'charge_localRecordDownload',
    text: 'onboarding_guide_download_sd_card_recordings',
  },
  {name: 'deviceShareStrategy', title: 'mobile_common_device_share', text: 'onboarding_guide_share_device'},
]

/** Returns the steps for the benefits that are on the page. */
export function getGuideSteps(page: ServicePage): GuideStepInfo[] {
  const shownSteps = getBenefitEntries(page).map(({guide}) => guide)
  return guideSteps.filter(({name}) => shownSteps.includes(name))
}
