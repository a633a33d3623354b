import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImage, type ImageName} from '../../core/images/getImage'
import type {DataCacheState} from '../../core/models/dataCache'
import {isOEM} from '../../core/settings/editionSwitches'

type Catalog = Pick<
  DataCacheState,
  'rightsList' | 'supportDescriptiveAlertLevels' | 'hasMessagePushFilter' | 'hasDailyQuickLook'
>

/**
 * Returns the recommended images for the benefit carousel, or built-in ones for the selected grade if there are none.
 */
export function getCarouselImages(
  recommended: RemoteImageSource[],
  grade: string,
  catalog: Catalog,
): RemoteImageSource[] {
  if (recommended.length) return recommended
  const hasDescriptiveAlerts = catalog.supportDescriptiveAlertLevels.includes(grade.toLowerCase())
  const imageNames = hasDescriptiveAlerts ? getDescriptiveAlertImages(catalog) : getBasicImages(catalog)
  return imageNames.map(name => getImage(name))
}

function getDescriptiveAlertImages({hasMessagePushFilter, hasDailyQuickLook}: Catalog): ImageName[] {
  const names: ImageName[] = ['free_video_search', 'free_descriptive_alerts', 'free_security_alerts']
  if (hasMessagePushFilter) names.push('free_MessagePushFilter')
  if (hasDailyQuickLook) names.push('free_DailyQuickLook')
  return names
}

const basicImages: {name: ImageName; benefit: string}[] = [
  {name: 'free_cloud_storage', benefit: 'storageStrategy'},
  {name: 'free_ai_detection', benefit: 'humanAlarmStrategy'},
  {name: 'free_health_guard', benefit: 'inspectionStrategy'},
  {name: 'free_card_download', benefit: 'localRecordDownload'},
]

/** Returns all basic images. OEM editions leave out those of benefits that none of their plans has. */
function getBasicImages({rightsList}: Catalog): ImageName[] {
  const allNames = basicImages.map(({name}) => name)
  if (!isOEM) return allNames
  const soldBenefits = rightsList.flatMap(({attrList}) => attrList.map(({rightsType}) => rightsType))
  const soldNames = basicImages.filter(({benefit}) => soldBenefits.includes(benefit)).map(({name}) => name)
  return soldNames.length ? soldNames : allNames
}
