import {isSameId} from '@app/runtime/parse/isSameId'
import {OptionRow} from '../../common/page/OptionRow'
import type {Capability, Properties} from '../../core/types'
import {getCapabilityTitle, isChosenKey} from '../rules/triggerChoice'

export interface SelectTriggerItemProps {
  triggerInfo: Capability
  /** ID of the channel that the row belongs to. */
  channelId?: string | undefined
  /** ID of the channel that the chosen trigger belongs to. */
  chnId?: string | null | undefined
  /** Properties of the chosen trigger or state. */
  properties: Properties
  contentDivider?: boolean | undefined
  elementId: string
  /** Called when the row is tapped. Without it, the row is disabled. */
  onPress?: ((triggerInfo: Capability, channelId: string | undefined) => void) | undefined
}

/** Row for an event or a state that a device can report. */
export function SelectTriggerItem(props: SelectTriggerItemProps) {
  const {triggerInfo, channelId, chnId, properties, contentDivider, elementId, onPress} = props
  const isChosenChannel = (!channelId && !chnId) || isSameId(channelId, chnId)
  return (
    <OptionRow
      item={{title: getCapabilityTitle(triggerInfo), value: triggerInfo}}
      checked={isChosenChannel && isChosenKey(triggerInfo.key, properties)}
      contentDivider={contentDivider}
      elementId={elementId}
      onPress={onPress && (() => onPress(triggerInfo, channelId))}
      style={!onPress && {opacity: 0.4}}
    />
  )
}
