import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImage, type ImageName} from '../../core/images/getImage'
import type {DataCacheState} from '../../core/models/dataCache'

type BenefitFlags = Pick<
  DataCacheState,
  | 'hasAIRight'
  | 'hasContinuousCloudStorageRight'
  | 'hasDescriptiveAlert'
  | 'hasVideoSearch'
  | 'hasSecurityAlerts'
  | 'introduceExplain'
>

export interface Feature {
  /** Translation key of the title. `text` is either another key or text from the server. */
  title: string
  text: {key: string} | {content: string}
  image?: RemoteImageSource | undefined
}

/** Returns the features of the plans. Empty until the server has sent its texts and images for them. */
export function getAdvancedFeatures(benefits: BenefitFlags): Feature[] {
  const {introduceExplain: resources, hasDescriptiveAlert} = benefits
  if (!resources.length) return []
  const find = (key: string) => resources.find(({protocolKey}) => protocolKey === key)

  const createServerFeature = (title: string, name: string): Feature => {
    const uri = find(`service_introduction_${name}_pic`)?.url
    const content = String(find(`service_introduction_${name}_text`)?.content ?? '')
    return {title, text: {content}, image: uri ? {uri} : undefined}
  }
  const createBuiltInFeature = (title: string, key: string, name: ImageName): Feature => ({
    title,
    text: {key},
    image: getImage(name),
  })

  // If the plans include descriptive alerts, the AI banner above already presents video search and security alerts.
  const hasOwnSearch = benefits.hasVideoSearch && !hasDescriptiveAlert
  const hasOwnAlerts = benefits.hasSecurityAlerts && !hasDescriptiveAlert
  return [
    createServerFeature('cloudStorageDetail.strategyCard.cloudStorage', 'CloudStorage'),
    benefits.hasAIRight && createServerFeature('service.ai.detection', 'AiDetection'),
    hasOwnSearch &&
      createBuiltInFeature(
        'service_benefit_video_search',
        'service_video_search_benefit_description',
        'videoSearch_introduce',
      ),
    hasOwnAlerts &&
      createBuiltInFeature(
        'play_events_filter_security_alerts',
        'service_security_alerts_benefit_description',
        'securityAlerts_introduce',
      ),
    createServerFeature('service.introduce.title.share', 'DeviceShare'),
    createServerFeature('service.introduce.title.sdcard', 'SDcardDownload'),
    createServerFeature('device.abnormal.inspection', 'DeviceGuard'),
    createServerFeature('service.introduce.title.secure', 'SecurityReport'),
    benefits.hasContinuousCloudStorageRight &&
      createBuiltInFeature(
        'mode_uninterrupted_cloud_option',
        'plan_record_timed_snapshot_explain',
        'continuousCloudStorage_Introduce',
      ),
  ].filter(feature => feature !== false)
}
