import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImage} from '../../core/images/getImage'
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
  /** Translation key of the title. */
  title: string
  /** Translation key, or text from the server. */
  text: {key: string} | {content: string}
  image?: RemoteImageSource | undefined
}

/** Returns the features of the plans. Empty until the server has sent its texts and images for them. */
export function getAdvancedFeatures(benefits: BenefitFlags): Feature[] {
  const resources = benefits.introduceExplain
  if (!resources.length) return []

  const findResource = (key: string) => resources.find(({protocolKey}) => protocolKey === key)
  /** Creates a feature with the text and image that the server has for `name`. */
  const createServerFeature = (title: string, name: string): Feature => {
    const text = findResource(`service_introduction_${name}_text`)
    const image = findResource(`service_introduction_${name}_pic`)
    return {
      title,
      text: {content: String(text?.content ?? '')},
      image: image?.url ? {uri: image.url} : undefined,
    }
  }

  const features = [createServerFeature('cloudStorageDetail.strategyCard.cloudStorage', 'CloudStorage')]
  if (benefits.hasAIRight) features.push(createServerFeature('service.ai.detection', 'AiDetection'))
  // If the plans include descriptive alerts, `AiInsightBanner` already presents video search and security alerts.
  if (benefits.hasVideoSearch && !benefits.hasDescriptiveAlert) {
    features.push({
      title: 'service_benefit_video_search',
      text: {key: 'service_video_search_benefit_description'},
      image: getImage('videoSearch_introduce'),
    })
  }
  if (benefits.hasSecurityAlerts && !benefits.hasDescriptiveAlert) {
    features.push({
      title: 'play_events_filter_security_alerts',
      text: {key: 'service_security_alerts_benefit_description'},
      image: getImage('securityAlerts_introduce'),
    })
  }
  features.push(
    createServerFeature('service.introduce.title.share', 'DeviceShare'),
    createServerFeature('service.introduce.title.sdcard', 'SDcardDownload'),
    createServerFeature('device.abnormal.inspection', 'DeviceGuard'),
    createServerFeature('service.introduce.title.secure', 'SecurityReport'),
  )
  if (benefits.hasContinuousCloudStorageRight) {
    features.push({
      title: 'mode_uninterrupted_cloud_option',
      text: {key: 'plan_record_timed_snapshot_explain'},
      image: getImage('continuousCloudStorage_Introduce'),
    })
  }
  return features
}
