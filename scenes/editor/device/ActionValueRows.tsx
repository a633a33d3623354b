import {t} from '@app/runtime/i18n/t'
import {Fragment} from 'react'
import {translateCode} from '../../common/device/formatActionSetting'
import {getActionCode} from '../../common/device/getActionCode'
import {ShowType} from '../../common/device/showType'
import {NextArrow} from '../../common/page/NextArrow'
import {OptionRow} from '../../common/page/OptionRow'
import type {Capability} from '../../core/types'
import {getValueDescription} from '../rules/capabilities'
import {recordingKeys} from './chosenActions'
import type {SelectActionItemProps} from './SelectActionItem'

/** Action with one row per value. Tapping the selected value deselects it. */
export function ActionValueRows(props: SelectActionItemProps) {
  const {actionInfo, channelId, properties, deviceProperties, hasPreset, contentDivider, onChange, onViewAngle} = props
  const {key, rows} = actionInfo
  // For a camera that can turn, recording is set for the whole device, whichever channel the row belongs to. If it was set
  // for this channel before the camera had presets, the row still shows that, so that the user can turn it off.
  const isSetForChannel = channelId !== undefined && key in properties
  const isPtzRecording = hasPreset && recordingKeys.includes(key) && !isSetForChannel
  const chosenValue = isPtzRecording ? deviceProperties[key] : properties[key]

  function toggleValue(value: string) {
    if (String(chosenValue) === value) onChange({type: 'remove', keys: [key], channelId})
    else onChange({type: 'set', values: {[key]: value}, channelId})
  }

  /** Turns recording on or off. Its only value is "on". */
  function togglePtzRecording() {
    if (chosenValue === 'on') onChange({type: 'remove', keys: [key, 'viewAngle']})
    else onChange({type: 'set', values: {[key]: 'on', viewAngle: ''}})
  }

  return rows.map((value, index) => {
    const hasLine = contentDivider || index < rows.length - 1
    return (
      <Fragment key={value}>
        <OptionRow
          item={{title: getValueTitle(actionInfo, value), value}}
          checked={String(chosenValue) === value}
          contentDivider={isPtzRecording || hasLine}
          elementId="custom_deviceActionItem_9e7979"
          onPress={isPtzRecording ? togglePtzRecording : toggleValue}
        />
        {isPtzRecording && (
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
 * Returns the device's own title for a value or, if there is none, the app's. For `AppValues`, the app's comes first.
 */
function getValueTitle(action: Capability, value: string): string {
  const deviceTitle = getValueDescription(action, value)?.title
  const appTitle = translateCode(getActionCode(action.key, value))
  if (action.showType === ShowType.AppValues) return appTitle || deviceTitle || action.title
  return deviceTitle || appTitle || action.title
}
