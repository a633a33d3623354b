import {t} from '@app/runtime/i18n/t'
import {Fragment, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {RangeSlider} from '../../common/device/RangeSlider'
import {OptionCard} from '../../common/page/OptionCard'
import {OptionRow} from '../../common/page/OptionRow'
import {TitledPage} from '../../common/page/TitledPage'
import {handBackCondition} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import type {StatusRule} from '../../core/types'
import {toDeviceEntity} from '../device/toDeviceEntity'
import {encodeStatusRule, initialRanges} from '../rules/statusRule'

const rules: {value: StatusRule; title: string}[] = [
  {value: '>', title: 'smart_scene_settings_weather_status_higher_than'},
  {value: '<', title: 'smart_scene_settings_weather_status_lower_than'},
  {value: 'in', title: 'smart_scene_settings_weather_status_in_specified_range'},
]

const textsByType = {
  temperature: {titleKey: 'device_middle_page_temperature', elementId: 'custom_selectTemperatureRangeSave_91abd3'},
  humidity: {titleKey: 'device_middle_page_humidity', elementId: 'custom_selectHumidityRangeSave_91abd3'},
}

/**
 * Screen for setting the temperature or humidity range in which an automation may run. Its misspelled name is that of
 * its route.
 */
export function SelectMuilteRange({navigation, route: {params}}: SceneScreenProps<'SelectMuilteRange'>) {
  const {from, smartType, deviceInfo: device, msgType, type, unit, range, list} = params
  const [{rule, values, sliderKey}, setChoice] = useState({
    rule: rules.find(({value}) => value === params.rule)?.value,
    values: list,
    // `RangeSlider` reads its values only on mount. This key changes whenever a rule is selected, to remount it.
    sliderKey: 0,
  })
  const {titleKey, elementId} = textsByType[type]

  /** Selects a rule and resets the values to its initial ones, even if the rule was already selected. */
  const chooseRule = (newRule: StatusRule) =>
    setChoice({rule: newRule, values: initialRanges[type][newRule], sliderKey: sliderKey + 1})

  function confirm() {
    if (!rule) return
    const condition = {...toDeviceEntity(device), properties: {[msgType]: encodeStatusRule(rule, values)}}
    void handBackCondition(navigation, {from, smartType, device}, condition)
  }

  return (
    <TitledPage title={t(titleKey)} confirm={{disabled: !rule, elementId, onPress: confirm}}>
      <OptionCard role="radiogroup">
        {rules.map(({value, title}) => (
          <Fragment key={value}>
            <OptionRow item={{title: t(title), value}} checked={value === rule} onPress={chooseRule} />
            {value === rule && (
              <View style={styles.slider}>
                <RangeSlider
                  key={sliderKey}
                  label={t(title)}
                  rule={rule}
                  unit={unit}
                  range={range}
                  value={values}
                  styleObj={{mainPaddingTop: 50, labelBottom: 10, rangeMarginTop: 5}}
                  onChange={newValues => setChoice({rule, values: newValues, sliderKey})}
                />
              </View>
            )}
          </Fragment>
        ))}
      </OptionCard>
    </TitledPage>
  )
}

const styles = StyleSheet.create({slider: {paddingBottom: 15}})
