import {t} from '@app/runtime/i18n/t'
import type {PictureSource} from '@app/runtime/remotePictures'
import {actionText} from '../../common/device/actionLine'
import {keepUnit} from '../../common/device/keepUnit'
import {getExteriorObj, getValidKeys} from '../../common/device/properties'
import {isValidShowType} from '../../common/device/ranges'
import {scheduleText} from '../../common/time/timingCron'
import {getRemoteSourceUri, getVelariImageUri, pictureOf} from '../../core/pictures'
import type {ConditionItem, DeviceCondition} from '../../core/types'
import {climateOf} from './climate'
import {readValue} from './readValue'
import {eventOf} from './triggerChoice'

export interface ConditionText {
  title: string
  subtitle: string
  /** Whether the user still has to set a value. */
  isMissing?: boolean
  icon?: PictureSource | undefined
  /** Name of the device channel that the condition refers to. */
  chip?: string | null | undefined
}

/** Returns the icon and texts of a condition's row, using only the data stored with the condition. */
export function conditionText(item: ConditionItem, type: 'trigger' | 'status'): ConditionText {
  switch (item.entityType) {
    case 'DEVICE':
    case 'CONTINUOUSEVENT':
      return {
        title: item.entityName,
        subtitle: deviceText(item, type),
        icon: pictureOf(item.icon) ?? getVelariImageUri('defaultDeviceIcon'),
        chip: item.chnName,
      }
    case 'GEOINTO':
    case 'GEOOUTOF': {
      const {address} = item.properties
      const isArrival = item.entityType === 'GEOINTO'
      return {
        title: t(isArrival ? 'smart_scene_arrived' : 'smart_scene_left'),
        subtitle: address || t('add_device_set_up_button'),
        isMissing: !address,
        icon: getRemoteSourceUri(isArrival ? 'smart_mode_location' : 'smart_mode_location_away'),
      }
    }
    case 'TIMING':
      return {...scheduleText(item.properties.cron), icon: getRemoteSourceUri('smart_mode_custom_ring')}
    case 'WEATHER':
      return {title: item.showTitle, subtitle: item.showContent, icon: pictureOf(item.icon)}
    default:
      item satisfies never
      return {title: '', subtitle: ''}
  }
}

function deviceText({properties, exterior}: DeviceCondition, type: 'trigger' | 'status'): string {
  const keys = getValidKeys(properties)
  // A status condition can require several states of a device at once.
  if (type === 'status') return keys.flatMap(key => stateText(key, properties[key]) || []).join(', ')
  const [key = ''] = keys
  const shown = getExteriorObj(exterior)[key]
  if (isValidShowType(shown?.showType)) return keepUnit(shown?.title ?? '')
  return climateText(key, properties[key]) ?? (shown?.title || actionText(eventOf(key)))
}

const stateText = (key: string, value: unknown) => climateText(key, value) ?? actionText(`${eventOf(key)}_${value}`)

/**
 * Formats a temperature or humidity condition, such as "Temperature:20°C-30°C" or "Humidity:>60%". Returns undefined
 * for other readings.
 */
function climateText(key: string, json: unknown): string | undefined {
  const unit = climateOf[key]?.unit
  if (!unit) return undefined
  const label = actionText(key)
  const {min, max, rule, value} = readValue(json)
  if (!rule) return label
  return keepUnit(`${label}:${rule === 'in' ? `${min}${unit}-${max}${unit}` : `${rule}${value}${unit}`}`)
}
