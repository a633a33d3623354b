import type {Target} from '../../core/go'
import type {LevelImage} from '../../core/grades/pickByGrade'
import {
  supportDescriptiveAlertsShow,
  supportToAiDailyQuickLook,
  supportToDailyEventNewParams,
} from '../../core/settings/versionGates'
import type {DeviceRef} from '../../core/types'
import {agentTarget, dayTarget, filterTarget, inspectionTarget, recordingsTarget, sharingTarget} from './hostTargets'
import type {ServicePage} from './servicePage'

/** Data from which an entry builds its target. */
export interface EntryFacts {
  device: DeviceRef
  page: ServicePage
  enterFrom: string
}

/** The steps of the guide through the benefits. */
export type GuideStep =
  | 'storageStrategy'
  | 'videoSearch'
  | 'descriptiveAlerts'
  | 'securityReportStrategy'
  | 'inspectionStrategy'
  | 'localRecordDownload'
  | 'deviceShareStrategy'

export interface BenefitEntry {
  name: string
  when(page: ServicePage): boolean
  /** Special layout for entries that show live data. All others look alike. */
  view?: 'shapes' | 'report' | 'inspection'
  guide?: GuideStep
  image: LevelImage
  title: string
  text?: string
  /** Translation key of the text in front of the arrow. */
  action?: string
  elementId: string
  /** Analytics element ID for a tap. */
  click: string
  target(facts: EntryFacts): Target
}

const id = (end: string) => `vipStrategyServiceDetail_${end}`
const describesAlerts = ({benefits}: ServicePage) => supportDescriptiveAlertsShow() && benefits.DescriptiveAlert

/** Entries on a camera's service screen, in the order in which they are displayed. */
export const benefitEntries: readonly BenefitEntry[] = [
  {
    name: 'agent',
    when: page => page.showAgentGuide,
    image: 'aiSceneAgent',
    title: 'znt_entry_name',
    text: 'plan_activation_agent_care_strategy_description',
    action: 'add_device_free_cloud_unactivated',
    elementId: id('skipAiagent_f36469'),
    click: 'vActivateAgent',
    target: ({device}) => agentTarget(device),
  },
  {
    name: 'shapes',
    when: page => page.showShapeDetection,
    view: 'shapes',
    image: 'shapeDetection',
    title: '',
    elementId: '',
    click: '',
    target: ({device}) => ({route: 'vipStrategySetting', params: {...device}}),
  },
  {
    name: 'storage',
    when: ({benefits}) => benefits.storageStrategy,
    guide: 'storageStrategy',
    image: 'storage',
    title: 'cloudStorageDetail.strategyCard.cloudStorage',
    text: 'device_management_view_cloud_storage_subtitle',
    elementId: id('skipStorage_f36499'),
    click: 'vDeviceServiceManagement_ViewCloudStorage',
    target: ({device}) => recordingsTarget(device, '2'),
  },
  {
    name: 'videoSearch',
    when: describesAlerts,
    guide: 'videoSearch',
    image: 'videoSearch',
    title: 'service_benefit_video_search',
    text: 'service_video_search_entrance_description',
    elementId: id('skipVideoSearch_f36499'),
    click: 'vDeviceServiceManagement_ViewVideoSearch',
    target: ({device, enterFrom}) => ({
      host: 'message/gotoAiSearch',
      params: {...device, enterFrom, time: Date.now()},
    }),
  },
  {
    name: 'alerts',
    when: describesAlerts,
    guide: 'descriptiveAlerts',
    image: 'descriptiveAlerts',
    title: 'service_banner_descriptive_alerts',
    text: 'service_descriptive_alerts_entrance_description',
    elementId: id('skipDescriptiveAlerts_f36499'),
    click: 'vDeviceServiceManagement_ViewDescriptiveAlerts',
    target: ({device}) => ({host: 'media/gotoMessage', params: {...device}}),
  },
  {
    name: 'filter',
    when: ({messagePushFilter}) => Boolean(messagePushFilter),
    image: 'messagePushFilter',
    title: 'service_smart_alert_filter_name',
    text: 'service_ai_message_filter_short_intro',
    elementId: id('goToMessagePushFilter_f36499'),
    click: 'vDeviceServiceManagement_message_filter_amount',
    target: ({device, page}) => filterTarget(device, page.messagePushFilter),
  },
  {
    name: 'report',
    when: ({benefits}) => benefits.securityReportStrategy && benefits.humanAlarmStrategy,
    view: 'report',
    guide: 'securityReportStrategy',
    image: 'secureReport',
    title: 'service.safety.report',
    elementId: id('skipSecureReport_f38499'),
    click: 'vDeviceServiceManagement_ViewSecurityReport',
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
    elementId: id('skipInspection_f26499'),
    click: 'vDeviceServiceManagement_ViewDeviceHealthGuard',
    target: ({device}) => inspectionTarget(device),
  },
  {
    name: 'download',
    when: ({benefits}) => benefits.localRecordDownload,
    guide: 'localRecordDownload',
    image: 'sdCard',
    title: 'device_management_sd_card_downloading_title',
    text: 'device_management_sd_card_downloading_subtitle',
    elementId: id('skipSDcard_f26499'),
    click: 'vDeviceServiceManagement_ViewSDcardDownload',
    target: ({device}) => recordingsTarget(device, '0'),
  },
  {
    name: 'share',
    when: ({benefits}) => benefits.deviceShareStrategy,
    guide: 'deviceShareStrategy',
    image: 'deviceShare',
    title: 'service.device.sharing',
    text: 'device_management_share_device_subtitle',
    elementId: id('skipDeviceShare_f26499'),
    click: 'vDeviceServiceManagement_ViewDeviceShare',
    target: ({device, enterFrom}) => sharingTarget(device, enterFrom),
  },
]

export const entriesOf = (page: ServicePage): BenefitEntry[] => benefitEntries.filter(({when}) => when(page))

/** Returns what opens after a tap on the image of the day. */
export const pictureTarget = ({device, page}: EntryFacts): Target =>
  dayTarget(device, {
    opensAgentReport: page.opensAgentReport,
    dailyQuickLook: page.benefits.dailyQuickLook,
    supportsQuickLook: supportToAiDailyQuickLook(),
    supportsNewDates: supportToDailyEventNewParams(),
  })
