import {t} from '@app/runtime/i18n/t'
import {Fragment} from 'react'
import {actionCode} from '../../common/device/actionCode'
import {actionText} from '../../common/device/actionLine'
import {NextArrow} from '../../common/page/NextArrow'
import {OptionRow} from '../../common/page/OptionRow'
import type {Capability} from '../../core/types'
import {describedValue} from '../rules/capabilities'
import {recordingKeys} from './chosenActions'
import type {SelectActionItemProps} from './SelectActionItem'

/** Action with one row per value. Tapping the selected value deselects it. */
export function ActionValueRows(props: SelectActionItemProps) {
  const {actionInfo, channelId, properties, deviceProperties, hasPreset, contentDivider, onChange, onViewAngle} = props
  const {key, rows} = actionInfo
  // For a camera that can turn, recording is set for the whole device, whichever channel the row belongs to.
  const turns = hasPreset && recordingKeys.includes(key)
  const current = turns ? deviceProperties[key] : properties[key]

  function toggle(value: string) {
    if (turns) {
      if (current === 'on') onChange({type: 'remove', keys: [key, 'viewAngle']})
      else onChange({type: 'set', values: {[key]: 'on', viewAngle: ''}})
    } else if (String(current) === value) onChange({type: 'remove', keys: [key], channelId})
    else onChange({type: 'set', values: {[key]: value}, channelId})
  }
  return rows.map((value, index) => {
    const hasLine = contentDivider || index < rows.length - 1
    return (
      <Fragment key={value}>
        <OptionRow
          item={{title: valueTitle(actionInfo, value), value}}
          checked={String(current) === value}
          contentDivider={turns || hasLine}
          elementId="custom_deviceActionItem_9e7979"
          onPress={toggle}
        />
        {turns && (
          <OptionRow
            item={{title: t('smart_scene_viewing_angle'), value: key}}
            contentDivider={hasLine}
            elementId="custom_gotolinkageVideo_7aeaab"
            onPress={onViewAngle}
          >
            <NextArrow />
          </OptionRow>
        )}
      </Fragment>
    )
  })
}

/**
 * Returns the device's own title for a value or, if there is none, the app's. For `showType` -2, the app's comes first.
 */
function valueTitle(action: Capability, value: string): string {
  const own = describedValue(action, value)?.title
  return (action.showType !== -2 && own) || actionText(actionCode(action.key, value)) || own || action.title
}
