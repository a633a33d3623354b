import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {getExteriorObj} from '../../common/device/properties'
import {getTimeLabelByList, getTimeListByValue} from '../../common/device/ranges'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import {getTriggerName} from '../rules/getTriggerName'
import {createEndlessWheel} from '../sheets/createEndlessWheel'
import {MultiWheelPicker} from '../sheets/MultiWheelPicker'
import {handBackValue} from './handBackValue'

// Wheels for at most 4 h 59 min 59 s. Each repeats its values to fill 180 rows.
const hourWheel = createEndlessWheel({count: 5, repeats: 36})
const minuteWheel = createEndlessWheel({count: 60, repeats: 3})
const secondWheel = createEndlessWheel({count: 60, repeats: 3})

/** Screen for setting how long a state must last before an automation starts. */
export function SelectTime(props: SceneScreenProps<'SelectTime'>) {
  const {deviceInfo, properties = {}, msgType, showType, entityType = 'DEVICE'} = props.route.params
  const [duration, setDuration] = useState(() => getTimeListByValue(properties[msgType]))
  const [hours, minutes, seconds] = duration
  const name = getTriggerName(getExteriorObj(deviceInfo.exterior)[msgType])

  const confirm = () =>
    handBackValue(props, {
      showType,
      entityType,
      exterior: [{enumeration: msgType, showType, title: `${name}: ${getTimeLabelByList(duration)}`}],
      properties: {[msgType]: 3600 * hours + 60 * minutes + seconds},
    })
  return (
    <TitledPage
      title={name}
      confirm={{disabled: !duration.some(Boolean), elementId: 'custom_selectTime_save_98abd3', onPress: confirm}}
    >
      <OptionCard>
        <MultiWheelPicker
          data={[hourWheel.labels, minuteWheel.labels, secondWheel.labels]}
          selectedIndex={[hourWheel.toRow(hours), minuteWheel.toRow(minutes), secondWheel.toRow(seconds)]}
          unit={['h', t('smart_scene_settings_minute_common'), t('smart_scene_settings_second_common')]}
          onChange={([hourRow = 0, minuteRow = 0, secondRow = 0]) =>
            setDuration([hourWheel.toValue(hourRow), minuteWheel.toValue(minuteRow), secondWheel.toValue(secondRow)])
          }
        />
      </OptionCard>
    </TitledPage>
  )
}
