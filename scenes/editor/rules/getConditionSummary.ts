import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {translateCode} from '../../common/device/formatActionSetting'
import {isolateValueInRtl} from '../../common/device/isolateValueInRtl'
import {getExteriorObj, getValidKeys} from '../../common/device/properties'
import {isValidShowType} from '../../common/device/showType'
import {formatSchedule} from '../../common/time/timingCron'
import {getDeviceImage, getImageSource, getRemoteSourceUri} from '../../core/images'
import type {ConditionItem, DeviceCondition} from '../../core/types'
import {climateByCode} from './climate'
import {parseRangeValue} from './parseRangeValue'
import {getEventCode} from './triggerChoice'

export interface ConditionSummary {
  title: string
  subtitle: string
  /** Whether the user still has to set a value. */
  isMissing?: boolean
  icon?: RemoteImageSource | undefined
  /** Name of the device channel that the condition refers to. */
  chip?: string | null | undefined
}

/** Returns the icon and texts of a condition's row, using only the data stored with the condition. */
export function getConditionSummary(item: ConditionItem, type: 'trigger' | 'status'): ConditionSummary {
  switch (item.entityType) {
    case 'DEVICE':
    case 'CONTINUOUSEVENT':
      return {
        title: item.entityName,
        subtitle: type === 'status' ? formatRequiredStates(item) : formatTrigger(item),
        icon: getDeviceImage(item.icon),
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
      return {...formatSchedule(item.properties.cron), icon: getRemoteSourceUri('smart_mode_custom_ring')}
    case 'WEATHER':
      return {title: item.showTitle, subtitle: item.showContent, icon: getImageSource(item.icon)}
    default:
      item satisfies never
      return {title: '', subtitle: ''}
  }
}

/** Lists the states that a status condition requires, such as "Turn on, Door is opened". */
function formatRequiredStates({properties}: DeviceCondition): string {
  const states = getValidKeys(properties).map(key => formatState(key, properties[key]))
  // States that the app doesn't know have an empty name.
  return states.filter(Boolean).join(', ')
}

const formatState = (key: string, value: unknown): string =>
  formatClimate(key, value) ?? translateCode(`${getEventCode(key)}_${value}`)

/** Formats the device event that triggers the scene. */
function formatTrigger({properties, exterior}: DeviceCondition): string {
  const key = getValidKeys(properties)[0] ?? ''
  const exteriorItem = getExteriorObj(exterior)[key]
  const isDescribedByDevice = isValidShowType(exteriorItem?.showType)
  if (isDescribedByDevice) return isolateValueInRtl(exteriorItem?.title ?? '')

  const climate = formatClimate(key, properties[key])
  if (climate !== undefined) return climate
  return exteriorItem?.title || translateCode(getEventCode(key))
}

/**
 * Formats a temperature or humidity condition, such as "Temperature:20°C-30°C" or "Humidity:>60%". Returns undefined
 * for other readings.
 */
function formatClimate(key: string, json: unknown): string | undefined {
  const unit = climateByCode[key]?.unit
  if (!unit) return undefined
  const label = translateCode(key)
  const {min, max, rule, value} = parseRangeValue(json)
  if (!rule) return label
  const range = rule === 'in' ? `${min}${unit}-${max}${unit}` : `${rule}${value}${unit}`
  return isolateValueInRtl(`${label}:${range}`)
}
