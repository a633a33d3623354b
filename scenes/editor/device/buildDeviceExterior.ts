import {isSameId} from '@app/runtime/parse/isSameId'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {getValidKeys} from '../../common/device/properties'
import {isValidShowType, ShowType} from '../../common/device/showType'
import type {Capability, ChannelExterior, ExteriorItem, Properties} from '../../core/types'
import {type Channel, formatStoredNumber, getValueDescription} from '../rules/capabilities'
import {type ChosenActions, getChosenProperties} from './chosenActions'

type CapabilityValue = Capability['values'][number]

/**
 * Returns display data for the chosen actions of the device itself, so that rows can show them without a request.
 * Actions that the device no longer offers keep their `stored` data.
 */
export function buildDeviceExterior(
  items: readonly Capability[],
  properties: Properties,
  stored: readonly ExteriorItem[] = [],
): ExteriorItem[] {
  const described = filterChosen(items, properties)
    .map(item => describeOwnAction(item, properties[item.key]))
    .filter(isDefined)
  const chosenKeys = getValidKeys(properties)
  const offeredKeys = items.map(({key}) => key)
  const noLongerOffered = stored.filter(
    ({enumeration}) => chosenKeys.includes(enumeration) && !offeredKeys.includes(enumeration),
  )
  return [...described, ...noLongerOffered]
}

/** Returns the display data of a chosen action, or undefined if `actionMap` already has it. */
function describeOwnAction(item: Capability, value: unknown): ExteriorItem | undefined {
  const isDescribedByDevice = isValidShowType(item.showType)
  if (isDescribedByDevice) return toExteriorItem(item, value)
  // Even for an action in `actionMap`, the device may have its own title for the value.
  const description = getValueDescription(item, value)
  return description?.title ? buildValueExterior(item, description.title, description) : undefined
}

/**
 * Returns the name and display data of each channel with chosen actions. Channels that the device no longer has keep
 * their `stored` data.
 */
export function buildChannelExterior(
  channels: readonly Channel[],
  chosen: ChosenActions,
  stored: readonly ChannelExterior[] = [],
): ChannelExterior[] {
  const hasActions = (channelId: string) => getValidKeys(getChosenProperties(chosen, channelId)).length > 0
  // Include a channel even if its `exterior` is empty, because its name is stored only here.
  const described = channels
    .filter(({channelId}) => hasActions(channelId))
    .map(({channelId, channelName, items}) => {
      const properties = getChosenProperties(chosen, channelId)
      // Leave out actions in `actionMap`, as rows take their texts from there.
      const describedByDevice = filterChosen(items, properties).filter(({showType}) => isValidShowType(showType))
      const exterior = describedByDevice.map(item => toExteriorItem(item, properties[item.key]))
      return {channelId, channelName, exterior}
    })
  const isOffered = (channelId: string) => channels.some(channel => isSameId(channel.channelId, channelId))
  const noLongerOffered = stored.filter(({channelId}) => hasActions(channelId) && !isOffered(channelId))
  return [...described, ...noLongerOffered]
}

function filterChosen(items: readonly Capability[], properties: Properties): Capability[] {
  const chosenKeys = getValidKeys(properties)
  return items.filter(({key}) => chosenKeys.includes(key))
}

function toExteriorItem(item: Capability, value: unknown): ExteriorItem {
  const {title, icon, iconIdentifier, showType} = item
  const description = getValueDescription(item, value)
  const valueTitle = description?.title ?? ''
  switch (showType) {
    case ShowType.List:
    case ShowType.Wheel:
      return buildValueExterior(item, `${title}: ${valueTitle}`, description)
    case ShowType.DescribedValues:
      return buildValueExterior(item, valueTitle, description)
    case ShowType.Slider:
      return {...getSharedFields(item), icon, iconIdentifier, title: `${title}: ${formatStoredNumber(value, item)}`}
    default:
      return {...getSharedFields(item), icon, iconIdentifier, title}
  }
}

/** Builds display data with the icon of the chosen value instead of the action's own. */
const buildValueExterior = (item: Capability, title: string, value: CapabilityValue | undefined): ExteriorItem => ({
  ...getSharedFields(item),
  title,
  icon: value?.icon ?? '',
  iconIdentifier: value?.iconIdentifier ?? '',
})

const getSharedFields = ({key, showType, sortWeight}: Capability) => ({enumeration: key, showType, sortWeight})
