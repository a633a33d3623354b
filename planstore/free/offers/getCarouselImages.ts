import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImage, type ImageName} from '../../core/images/getImage'
import type {DataCacheState} from '../../core/models/dataCache'
import {isOEM} from '../../core/settings/editionSwitches'

const defaultImages = {
  free_cloud_storage: 'storageStrategy',
  free_ai_detection: 'humanAlarmStrategy',
  free_health_guard: 'inspectionStrategy',
  free_card_download: 'localRecordDownload',
}
const defaultImageNames = Object.keys(defaultImages) as (keyof typeof defaultImages)[]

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
  return getImageNames(grade, catalog).map(name => getImage(name))
}

function getImageNames(grade: string, catalog: Catalog): ImageName[] {
  const {rightsList, supportDescriptiveAlertLevels, hasMessagePushFilter, hasDailyQuickLook} = catalog
  if (supportDescriptiveAlertLevels.includes(grade.toLowerCase()))
    return [
      'free_video_search',
      'free_descriptive_alerts',
      'free_security_alerts',
      ...(hasMessagePushFilter ? (['free_MessagePushFilter'] as const) : []),
      ...(hasDailyQuickLook ? (['free_DailyQuickLook'] as const) : []),
    ]
  const rights = rightsList.flatMap(({attrList}) => attrList.map(({rightsType}) => rightsType))
  const offered = isOEM ? defaultImageNames.filter(name => rights.includes(defaultImages[name])) : defaultImageNames
  return offered.length ? offered : defaultImageNames
}
