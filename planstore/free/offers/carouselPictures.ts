import type {PictureSource} from '@app/runtime/remotePictures'
import type {DataCacheState} from '../../core/models/dataCache'
import {type PictureName, picture} from '../../core/pictures/pictures'
import {isOEM} from '../../core/settings/editionSwitches'

const usual = {
  free_cloud_storage: 'storageStrategy',
  free_ai_detection: 'humanAlarmStrategy',
  free_health_guard: 'inspectionStrategy',
  free_card_download: 'localRecordDownload',
}
const usualNames = Object.keys(usual) as (keyof typeof usual)[]

type Catalogue = Pick<
  DataCacheState,
  'rightsList' | 'supportDescriptiveAlertLevels' | 'hasMessagePushFilter' | 'hasDailyQuickLook'
>

/** Returns the images of the benefit carousel: recommended ones, else those of the selected grade, else defaults. */
export function carouselPictures(recommended: PictureSource[], grade: string, catalogue: Catalogue): PictureSource[] {
  if (recommended.length) return recommended
  return namesFor(grade, catalogue).map(name => picture(name))
}

function namesFor(grade: string, catalogue: Catalogue): PictureName[] {
  const {rightsList, supportDescriptiveAlertLevels, hasMessagePushFilter, hasDailyQuickLook} = catalogue
  if (supportDescriptiveAlertLevels.includes(grade.toLowerCase()))
    return [
      'free_video_search',
      'free_descriptive_alerts',
      'free_security_alerts',
      ...(hasMessagePushFilter ? (['free_MessagePushFilter'] as const) : []),
      ...(hasDailyQuickLook ? (['free_DailyQuickLook'] as const) : []),
    ]
  const rights = rightsList.flatMap(({attrList}) => attrList?.map(right => right?.rightsType) ?? [])
  const offered = isOEM ? usualNames.filter(name => rights.includes(usual[name])) : usualNames
  return offered.length ? offered : usualNames
}
