import type {LevelImage} from '../../core/grades/pickByGrade'
import type {NavigationTarget} from '../../core/navigation'
import {
  supportDescriptiveAlertsShow,
  supportToAiDailyQuickLook,
  supportToDailyEventNewParams,
} from '../../core/settings/versionGates'
import type {DeviceRef} from '../../core/types'
import type {ServicePage} from './buildServicePage'
import {
  getAgentTarget,
  getAlertFilterTarget,
  getDailySummaryTarget,
  getInspectionTarget,
  getRecordingsTarget,
  getSharingTarget,
} from './hostTargets'

/** Data passed to an entry's `target` function. */
export interface BenefitTargetParams {
  device: DeviceRef
  page: ServicePage
  enterFrom: string
}

/** Step of the guide through the benefits. */
export type GuideStep =
  | 'storageStrategy'
  | 'videoSearch'
  | 'descriptiveAlerts'
  | 'securityReportStrategy'
  | 'inspectionStrategy'
  | 'localRecordDownload'
  | 'deviceShareStrategy'

interface CommonEntryFields {
  name: string
  /** Whether the screen shows the entry. */
  when(page: ServicePage): boolean
  image: LevelImage
  target(params: BenefitTargetParams): NavigationTarget
}

/** Card with the people that the camera recognizes by their shape. It has its own texts and analytics. */
interface ShapesEntry extends CommonEntryFields {
  view: 'shapes'
  guide?: undefined
}

interface LinkEntry extends CommonEntryFields {
  /** Special layout for an entry that shows live data. The others share a default layout. */
  view?: 'report' | 'inspection'
  /** Step of the guide that highlights the entry. */
  guide?: GuideStep
  /** Translation key, like `text`. */
  title: string
  text?: string
  /** Translation key of the text in front of the arrow. */
  action?: string
  elementId: string
  /** Analytics element ID for a tap. */
  clickElementId: string
  /** Whether the analytics event for a tap also describes the camera's plan. */
  tracksPlan?: boolean
}

export type BenefitEntry = ShapesEntry | LinkEntry

const getElementId = (suffix: string) => `vipStrategyServiceDetail_${suffix}`
const hasDescriptiveAlerts = ({benefits}: ServicePage) => supportDescriptiveAlertsShow() && benefits.DescriptiveAlert

/** Entries on a camera's service screen, in display order. */
export const benefitEntries: readonly BenefitEntry[] = [
  {
    name: 'agent',
    when: page => page.showAgentGuide,
    image: 'aiSceneAgent',
    title: 'znt_entry_name',
    text: 'plan_activation_agent_care_strategy_description',
    action: 'add_device_free_cloud_unactivated',
    elementId: getElementId('skipAiagent_f36469'),
    clickElementId: 'vActivateAgent',
    target: ({device}) => getAgentTarget(device),
  },
  {
    name: 'shapes',
    when: page => page.showShapeDetection,
    view: 'shapes',
    image: 'shapeDetection',
    target: ({device}) => ({route: 'vipStrategySetting', params: {...device}}),
  },
  {
    name: 'storage',
    when: ({benefits}) => benefits.storageStrategy,
    guide: 'storageStrategy',
    image: 'storage',
    title: 'cloudStorageDetail.strategyCard.cloudStorage',
    text: 'device_management_view_cloud_storage_subtitle',
    elementId: getElementId('skipStorage_f36499'),
    clickElementId: 'vDeviceServiceManagement_ViewCloudStorage',
    target: ({device}) => getRecordingsTarget(device, '2'),
  },
  {
    name: 'videoSearch',
    when: hasDescriptiveAlerts,
    guide: 'videoSearch',
    image: 'videoSearch',
    title: 'service_benefit_video_search',
    text: 'service_video_search_entrance_description',
    elementId: getElementId('skipVideoSearch_f36499'),
    clickElementId: 'vDeviceServiceManagement_ViewVideoSearch',
    target: ({device, enterFrom}) => ({
      host: 'message/gotoAiSearch',
      params: {...device, enterFrom, time: Date.now()},
    }),
  },
  {
    name: 'alerts',
    when: hasDescriptiveAlerts,
    guide: 'descriptiveAlerts',
    image: 'descriptiveAlerts',
    title: 'service_banner_descriptive_alerts',
    text: 'service_descriptive_alerts_entrance_description',
    elementId: getElementId('skipDescriptiveAlerts_f36499'),
    clickElementId: 'vDeviceServiceManagement_ViewDescriptiveAlerts',
    target: ({device}) => ({host: 'media/gotoMessage', params: {...device}}),
  },
  {
    name: 'filter',
    when: ({messagePushFilter}) => Boolean(messagePushFilter),
    image: 'messagePushFilter',
    title: 'service_smart_alert_filter_name',
    text: 'service_ai_message_filter_short_intro',
    elementId: getElementId('goToMessagePushFilter_f36499'),
    clickElementId: 'vDeviceServiceManagement_message_filter_amount',
    tracksPlan: true,
    target: ({device, page}) => getAlertFilterTarget(device, page.messagePushFilter),
  },
  {
    name: 'report',
    when: ({benefits}) => benefits.securityReportStrategy && benefits.humanAlarmStrategy,
    view: 'report',
    guide: 'securityReportStrategy',
    image: 'secureReport',
    title: 'service.safety.report',
    elementId: getElementId('skipSecureReport_f38499'),
    clickElementId: 'vDeviceServiceManagement_ViewSecurityReport',
    target: ({device}) => ({host: 'message/toSecurityReport', params: {...device}}),
  },
  {
    name: 'inspection',
    when: ({benefits}) => benefits.inspectionStrategy,
    view: 'inspection',
    guide: 'inspectionStrategy',
    image: 'xunjian',
    title: 'inspection.home.title',
    text: 'service.inspection.introduction',
    elementId: getElementId('skipInspection_f26499'),
    clickElementId: 'vDeviceServiceManagement_ViewDeviceHealthGuard',
    target: ({device}) => getInspectionTarget(device),
  },
  {
    name: 'download',
    when: ({benefits}) => benefits.localRecordDownload,
    guide: 'localRecordDownload',
    image: 'sdCard',
    title: 'device_management_sd_card_downloading_title',
    text: 'device_management_sd_card_downloading_subtitle',
    elementId: getElementId('skipSDcard_f26499'),
    clickElementId: 'vDeviceServiceManagement_ViewSDcardDownload',
    target: ({device}) => getRecordingsTarget(device, '0'),
  },
  {
    name: 'share',
    when: ({benefits}) => benefits.deviceShareStrategy,
    guide: 'deviceShareStrategy',
    image: 'deviceShare',
    title: 'service.device.sharing',
    text: 'device_management_share_device_subtitle',
    elementId: getElementId('skipDeviceShare_f26499'),
    clickElementId: 'vDeviceServiceManagement_ViewDeviceShare',
    target: ({device, enterFrom}) => getSharingTarget(device, enterFrom),
  },
]

export const getBenefitEntries = (page: ServicePage): BenefitEntry[] => benefitEntries.filter(({when}) => when(page))

/** Returns the navigation target of the image of the day. */
export const getDailyImageTarget = ({device, page}: BenefitTargetParams): NavigationTarget =>
  getDailySummaryTarget(device, {
    opensAgentReport: page.opensAgentReport,
    dailyQuickLook: page.benefits.dailyQuickLook,
    supportsQuickLook: supportToAiDailyQuickLook(),
    supportsNewDates: supportToDailyEventNewParams(),
  })
