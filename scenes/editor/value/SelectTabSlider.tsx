import {Flex, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {getExteriorObj} from '../../common/device/properties'
import {RangeSlider} from '../../common/device/RangeSlider'
import {roundFloat} from '../../common/device/sliderScale'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import type {Range, SliderRule} from '../../core/types'
import {getTriggerName} from '../rules/getTriggerName'
import {handBackValue} from './handBackValue'
import {sliderCardStyle} from './sliderCardStyle'

const rules = ['<', '=', '>'] as const

/** Screen for setting the value that a device's reading must be above, below or equal to. */
export function SelectTabSlider(props: SceneScreenProps<'SelectTabSlider'>) {
  const {deviceInfo, msgType, list, range = [0, 0], step = 1, multiple = 1, unit = '', ...params} = props.route.params
  const {colors} = usePluginTheme()
  const scale = Number(multiple) || 1
  const [low, high] = toDisplayedRange(range, scale)
  const [rule, setRule] = useState<SliderRule>(params.rule ?? '<')
  const [values, setValues] = useState(() => toDisplayedRange(list, scale))
  const value = rule === '>' ? values[0] : values[1]
  const exterior = getExteriorObj(deviceInfo.exterior)[msgType]
  const name = getTriggerName(exterior)

  const changeRule = (next: SliderRule) => {
    if (next === rule) return
    setRule(next)
    setValues(next === '>' ? [value, high] : [low, value])
  }
  const confirm = () =>
    handBackValue(props, {
      exterior: [
        {
          title: `${name}: ${rule}${value}${unit}`,
          showType: exterior?.showType,
          enumeration: msgType,
          ...{range, step, multiple, unit},
        },
      ],
      properties: {[msgType]: JSON.stringify({rule, value: roundFloat(value * scale)})},
    })
  return (
    <TitledPage title={name} confirm={{elementId: 'custom_selecTabSliderRange_91abd3', onPress: confirm}}>
      <OptionCard style={sliderCardStyle}>
        {/* Always left to right, like the slider below. */}
        <DirectedView rtl={false} role="tablist" style={[styles.tabs, {backgroundColor: colors.c54}]}>
          {rules.map(tab => (
            <Flex
              key={tab}
              role="tab"
              aria-selected={tab === rule}
              justify="center"
              throttle={false}
              onPress={() => changeRule(tab)}
              style={[styles.tab, tab === rule && [styles.raised, {backgroundColor: colors.c43}]]}
            >
              <Text color={tab === rule ? colors.c10 : colors.c40} style={styles.label}>
                {tab}
              </Text>
            </Flex>
          ))}
        </DirectedView>
        <RangeSlider
          key={rule}
          label={name}
          rule={rule}
          range={[low, high]}
          step={step / scale}
          unit={unit}
          value={values}
          onChange={setValues}
        />
      </OptionCard>
    </TitledPage>
  )
}

/** Converts stored values for display by dividing them by `scale`. */
const toDisplayedRange = ([low, high]: Range, scale: number): Range => [
  (Number(low) || 0) / scale,
  (Number(high) || 0) / scale,
]

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row', margin: 15, padding: 3, borderRadius: 12},
  tab: {flex: 1, height: 40, borderRadius: 10},
  raised: {boxShadow: '0 1px 4px #00000026'},
  label: {fontWeight: 'bold'},
})
