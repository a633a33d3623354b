import type {PictureSource} from '@app/runtime/remotePictures'
import type {DataCacheState} from '../../core/models/dataCache'
import {type PictureName, picture} from '../../core/pictures/pictures'

type Sold = Pick<
  DataCacheState,
  | 'hasAIRight'
  | 'hasContinuousCloudStorageRight'
  | 'hasDescriptiveAlert'
  | 'hasVideoSearch'
  | 'hasSecurityAlerts'
  | 'introduceExplain'
>

export interface Feature {
  /** Text keys; a text of the server's stands as it came. */
  title: string
  text: {key: string} | {content: string}
  picture?: PictureSource | undefined
}

/** What the plans can do, each with its picture. Nothing until the server has said something of them. */
export function advancedFeatures(sold: Sold): Feature[] {
  const {introduceExplain: resources, hasDescriptiveAlert} = sold
  if (!resources.length) return []
  const find = (key: string) => resources.find(({protocolKey}) => protocolKey === key)

  const told = (title: string, name: string): Feature => {
    const uri = find(`service_introduction_${name}_pic`)?.url
    const content = String(find(`service_introduction_${name}_text`)?.content ?? '')
    return {title, text: {content}, picture: uri ? {uri} : undefined}
  }
  const own = (title: string, key: string, name: PictureName): Feature => ({title, text: {key}, picture: picture(name)})

  // Whoever sells descriptive alerts shows search and security alerts above, among what the AI can do.
  const hasOwnSearch = sold.hasVideoSearch && !hasDescriptiveAlert
  const hasOwnAlerts = sold.hasSecurityAlerts && !hasDescriptiveAlert
  return [
    told('cloudStorageDetail.strategyCard.cloudStorage', 'CloudStorage'),
    sold.hasAIRight && told('service.ai.detection', 'AiDetection'),
    hasOwnSearch &&
      own('service_benefit_video_search', 'service_video_search_benefit_description', 'videoSearch_introduce'),
    hasOwnAlerts &&
      own(
        'play_events_filter_security_alerts',
        'service_security_alerts_benefit_description',
        'securityAlerts_introduce',
      ),
    told('service.introduce.title.share', 'DeviceShare'),
    told('service.introduce.title.sdcard', 'SDcardDownload'),
    told('device.abnormal.inspection', 'DeviceGuard'),
    told('service.introduce.title.secure', 'SecurityReport'),
    sold.hasContinuousCloudStorageRight &&
      own('mode_uninterrupted_cloud_option', 'plan_record_timed_snapshot_explain', 'continuousCloudStorage_Introduce'),
  ].filter(feature => feature !== false)
}
