import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {getValidKeys} from '../../common/device/properties'
import {RangeSlider} from '../../common/device/RangeSlider'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import {handBackValue} from './handBackValue'
import {sliderCardStyle} from './sliderCardStyle'

/** Screen for setting the temperature or humidity range in which an automation starts. */
export function SelectRange(props: SceneScreenProps<'SelectRange'>) {
  const {properties, list, range, unit, type, entityType = 'DEVICE'} = props.route.params
  const [[min, max], setValues] = useState(list)
  const [key = ''] = getValidKeys(properties)
  const isTemperature = type === 'temperature'
  return (
    <TitledPage
      title={t('select_device_condition')}
      tip={t(isTemperature ? 'smart_scene_condition_temperature_range' : 'smart_scene_condition_humidity_range')}
      confirm={{
        elementId: `custom_select${isTemperature ? 'Temperature' : 'Humidity'}RangeSave_91abd3`,
        onPress: () => handBackValue(props, {entityType, properties: {[key]: JSON.stringify({min, max, rule: 'in'})}}),
      }}
    >
      <OptionCard style={sliderCardStyle}>
        <RangeSlider
          label={t(isTemperature ? 'device_middle_page_temperature' : 'device_middle_page_humidity')}
          rule="in"
          range={range}
          unit={unit}
          value={list}
          onChange={setValues}
        />
      </OptionCard>
    </TitledPage>
  )
}
