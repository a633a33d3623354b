import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {getValidKeys} from '../../common/device/properties'
import {RangeSlider} from '../../common/device/RangeSlider'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import {handBackValue} from './handBackValue'
import {sliderCardStyle} from './sliderCardStyle'

const temperatureTexts = {
  labelKey: 'device_middle_page_temperature',
  tipKey: 'smart_scene_condition_temperature_range',
  elementId: 'custom_selectTemperatureRangeSave_91abd3',
}
const humidityTexts = {
  labelKey: 'device_middle_page_humidity',
  tipKey: 'smart_scene_condition_humidity_range',
  elementId: 'custom_selectHumidityRangeSave_91abd3',
}

/** Screen for setting the temperature or humidity range in which an automation starts. */
export function SelectRange(props: SceneScreenProps<'SelectRange'>) {
  const {properties, list, range, unit, type, entityType = 'DEVICE'} = props.route.params
  const [values, setValues] = useState(list)
  const [key = ''] = getValidKeys(properties)
  const {labelKey, tipKey, elementId} = type === 'temperature' ? temperatureTexts : humidityTexts

  function confirm() {
    const [min, max] = values
    handBackValue(props, {entityType, properties: {[key]: JSON.stringify({min, max, rule: 'in'})}})
  }

  return (
    <TitledPage title={t('select_device_condition')} tip={t(tipKey)} confirm={{elementId, onPress: confirm}}>
      <OptionCard style={sliderCardStyle}>
        <RangeSlider label={t(labelKey)} rule="in" range={range} unit={unit} value={values} onChange={setValues} />
      </OptionCard>
    </TitledPage>
  )
}
