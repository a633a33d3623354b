import {Divider} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type Dispatch, Fragment, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {RangeSlider} from '../common/device/RangeSlider'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import {WeatherUse} from '../core/weatherUse'
import {getLimits, type WeatherDraft, type WeatherDraftAction} from './weatherDraft'
import {getWeatherScale, getWeatherUnit, type WeatherRule} from './weatherKinds'

const rules = [
  {rule: 'gt', sliderRule: '>', nameKey: 'smart_scene_settings_weather_status_higher_than'},
  {rule: 'lt', sliderRule: '<', nameKey: 'smart_scene_settings_weather_status_lower_than'},
  {rule: 'in', sliderRule: 'in', nameKey: 'smart_scene_settings_weather_status_in_specified_range'},
] as const

export interface WeatherRowsProps {
  draft: WeatherDraft
  dispatch: Dispatch<WeatherDraftAction>
}

/** Choice of "above", "below" and "within a range", with a slider under the selected rule. */
export function RuleRows({draft, dispatch}: WeatherRowsProps) {
  const {colors} = usePluginTheme()
  const [tapCount, setTapCount] = useState(0)
  const scale = getWeatherScale(draft)
  if (!scale) return null

  const unit = getWeatherUnit(draft)
  const supportedRules = rules.filter(({rule}) => scale.presets[rule])
  // Only status conditions can have a range.
  const canHaveRange = draft.type === WeatherUse.Status
  const offeredRules = canHaveRange ? supportedRules : supportedRules.filter(({rule}) => rule !== 'in')

  function choose(rule: WeatherRule) {
    dispatch({type: 'ruleChosen', rule})
    setTapCount(tapCount + 1)
  }

  return (
    <OptionCard role="radiogroup">
      {offeredRules.map(({rule, sliderRule, nameKey}, index) => (
        <Fragment key={rule}>
          {index > 0 && <Divider style={styles.divider} />}
          <OptionRow item={{title: t(nameKey), value: rule}} checked={draft.rule === rule} onPress={choose} />
          {draft.rule === rule && (
            <View style={styles.slider}>
              <RangeSlider
                // Remounts the slider on every tap, so that tapping the selected rule again resets the markers.
                key={`${tapCount} ${unit}`}
                label={t(nameKey)}
                range={scale.range}
                rule={sliderRule}
                unit={unit}
                value={getLimits(draft)}
                indent={scale.indent}
                trackColor={colors.c112}
                gap={1}
                // Moves labels that would overlap to a distance of 50 points.
                getLabelShift={distance => (50 - distance) / 2}
                styleObj={{mainPaddingTop: 55, labelBottom: 0, rangeMarginTop: 12}}
                onChange={limits => dispatch({type: 'limitsMoved', limits})}
              />
            </View>
          )}
        </Fragment>
      ))}
    </OptionCard>
  )
}

const styles = StyleSheet.create({
  divider: {marginHorizontal: 15},
  slider: {paddingBottom: 20},
})
