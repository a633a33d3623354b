import {t} from '@app/runtime/i18n/t'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {getExteriorObj} from '../../common/device/properties'
import {computeTimeData, getTimeLabelByList, getTimeListByValue} from '../../common/device/ranges'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import {getTriggerName} from '../rules/getTriggerName'
import {MultiWheelPicker} from '../sheets/MultiWheelPicker'
import {handBackValue} from './handBackValue'

/** Number of values per wheel: hours, minutes and seconds. The wheels repeat them to appear endless. */
const counts = [5, 60, 60]
const wheels = [computeTimeData(36, 5), computeTimeData(3, 60), computeTimeData(3, 60)]
/** Row that displays 00 on every wheel and is far from both ends. */
const MIDDLE_ROW = 60

/** Screen for setting how long a state must last before an automation starts. */
export function SelectTime(props: SceneScreenProps<'SelectTime'>) {
  const {deviceInfo, properties = {}, msgType, showType, entityType = 'DEVICE'} = props.route.params
  const {isRTL} = usePluginTheme()
  const [time, setTime] = useState<number[]>(() => getTimeListByValue(properties[msgType]))
  const [hours = 0, minutes = 0, seconds = 0] = time
  const name = getTriggerName(getExteriorObj(deviceInfo.exterior)[msgType])

  const confirm = () =>
    handBackValue(props, {
      showType,
      entityType,
      exterior: [{enumeration: msgType, showType, title: `${name}: ${getTimeLabelByList(time)}`}],
      properties: {[msgType]: 3600 * hours + 60 * minutes + seconds},
    })
  return (
    <TitledPage
      title={name}
      confirm={{disabled: !time.some(Boolean), elementId: 'custom_selectTime_save_98abd3', onPress: confirm}}
    >
      <OptionCard>
        <MultiWheelPicker
          data={wheels}
          selectedIndex={time.map(value => value + MIDDLE_ROW)}
          unit={['h', t('smart_scene_settings_minute_common'), t('smart_scene_settings_second_common')]}
          columnStyle={isAndroid() && isRTL && styles.unitFirst}
          onChange={rows => setTime(rows.map((row, wheel) => row % (counts[wheel] ?? 60)))}
        />
      </OptionCard>
    </TitledPage>
  )
}

const styles = StyleSheet.create({unitFirst: {flexDirection: 'row-reverse'}})
