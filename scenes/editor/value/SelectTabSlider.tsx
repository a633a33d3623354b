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

/** Screen for setting the value that a device's reading must be above, below or equal to. */
export function SelectTabSlider(props: SceneScreenProps<'SelectTabSlider'>) {
  const {params} = props.route
  const {deviceInfo, msgType, list, range = [0, 0], step = 1, multiple = 1, unit = ''} = params
  const scale = Number(multiple) || 1
  const [low, high] = toDisplayedRange(range, scale)
  const [rule, setRule] = useState<SliderRule>(params.rule ?? '<')
  const [value, setValue] = useState(() => getComparedValue(rule, toDisplayedRange(list, scale)))
  const exterior = getExteriorObj(deviceInfo.exterior)[msgType]
  const name = getTriggerName(exterior)

  function confirm() {
    const title = `${name}: ${rule}${value}${unit}`
    handBackValue(props, {
      exterior: [{title, showType: exterior?.showType, enumeration: msgType, range, step, multiple, unit}],
      properties: {[msgType]: JSON.stringify({rule, value: roundFloat(value * scale)})},
    })
  }

  return (
    <TitledPage title={name} confirm={{elementId: 'custom_selecTabSliderRange_91abd3', onPress: confirm}}>
      <OptionCard style={sliderCardStyle}>
        <RuleTabs selectedRule={rule} onSelect={setRule} />
        <RangeSlider
          // The slider only reads its rule and values on mount, so remount it for another rule.
          key={rule}
          label={name}
          rule={rule}
          range={[low, high]}
          step={step / scale}
          unit={unit}
          value={rule === '>' ? [value, high] : [low, value]}
          onChange={markers => setValue(getComparedValue(rule, markers))}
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

/** Returns the value of the marker that a rule uses: the lower one for ">", the upper one for "<" and "=". */
const getComparedValue = (rule: SliderRule, [lower, upper]: Range): number => (rule === '>' ? lower : upper)

const rules = ['<', '=', '>'] as const

interface RuleTabsProps {
  selectedRule: SliderRule
  onSelect(rule: SliderRule): void
}

/** Tabs for the comparison. Always from left to right, like the slider below them. */
function RuleTabs({selectedRule, onSelect}: RuleTabsProps) {
  const {colors} = usePluginTheme()
  return (
    <DirectedView rtl={false} role="tablist" style={[styles.tabs, {backgroundColor: colors.c54}]}>
      {rules.map(rule => {
        const isSelected = rule === selectedRule
        return (
          <Flex
            key={rule}
            role="tab"
            aria-selected={isSelected}
            justify="center"
            throttle={false}
            onPress={() => onSelect(rule)}
            style={[styles.tab, isSelected && [styles.raised, {backgroundColor: colors.c43}]]}
          >
            <Text color={isSelected ? colors.c10 : colors.c40} style={styles.label}>
              {rule}
            </Text>
          </Flex>
        )
      })}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row', margin: 15, padding: 3, borderRadius: 12},
  tab: {flex: 1, height: 40, borderRadius: 10},
  raised: {boxShadow: '0 1px 4px #00000026'},
  label: {fontWeight: 'bold'},
})
