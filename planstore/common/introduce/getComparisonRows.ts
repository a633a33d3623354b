import type {DataCacheState} from '../../core/models/dataCache'

type BenefitFlags = Partial<DataCacheState>

export interface ComparisonRow {
  /** Translation key of the benefit. */
  text: string
  /** Numbers to insert into the text, without and with a plan. */
  counts?: readonly [number, number]
  /** Whether every camera offers this, even without a plan. */
  isFree: boolean
}

interface BenefitRow extends ComparisonRow {
  /** Flag that is set if a plan on sale includes the benefit. Rows without a flag are always shown. */
  when?: keyof BenefitFlags
}

const rows: readonly BenefitRow[] = [
  {text: 'service_compare_alarm_message', isFree: true},
  {text: 'service_compare_device_local_storage', isFree: true},
  {text: 'service_compare_no_plan_device_share', isFree: true, counts: [6, 20], when: 'hasDeviceShareStrategy'},
  {text: 'service_compare_no_plan_cloud_video', isFree: false, counts: [30, 30], when: 'hasStorageStrategy'},
  {text: 'service.ai.detection', isFree: false, when: 'hasAIRight'},
  {text: 'service_benefit_video_search', isFree: false, when: 'hasVideoSearch'},
  {text: 'service_banner_descriptive_alerts', isFree: false, when: 'hasDescriptiveAlert'},
  {text: 'play_events_filter_security_alerts', isFree: false, when: 'hasSecurityAlerts'},
  {text: 'service_smart_alert_filter_name', isFree: false, when: 'hasMessagePushFilter'},
  {text: 'service_ai_insight_ai_dqr_benefit_name', isFree: false, when: 'hasDailyQuickLook'},
  {text: 'body_recognition_switch_name', isFree: false, when: 'hasShapeDetection'},
  {text: 'service.SDcard.download', isFree: false, when: 'hasSDCardDownloadStrategy'},
  {text: 'device.abnormal.inspection', isFree: false, when: 'hasInspectionStrategy'},
  {text: 'service.introduce.title.secure', isFree: false, when: 'hasSecurityReportStrategy'},
  {text: 'mode_uninterrupted_cloud_option', isFree: false, when: 'hasContinuousCloudStorageRight'},
]

/**
 * Returns the rows that compare what a camera offers without and with a plan. Benefits that no plan on sale includes
 * are left out.
 */
export const getComparisonRows = (benefits: BenefitFlags): ComparisonRow[] =>
  rows.filter(({when}) => !when || benefits[when])
