import {t} from '@app/runtime/i18n/t'
import {useReducer, useState} from 'react'
import {StyleSheet} from 'react-native'
import {toWeatherCondition} from '../common/device/toWeatherCondition'
import {SettingRow} from '../common/page/SettingRow'
import {TitledPage} from '../common/page/TitledPage'
import {handBackCondition} from '../core/handBack'
import type {SceneScreenProps} from '../core/routes'
import {readScreenFamily} from '../core/screenFamily'
import {buildWeatherData} from './buildWeatherData'
import {PlaceName} from './PlaceName'
import {RuleRows, type WeatherRowsProps} from './RuleRows'
import {SunRows} from './SunRows'
import {usePlace} from './usePlace'
import {WeatherKindList} from './WeatherKindList'
import {parseWeatherDraft} from './weatherCond'
import {isComplete, weatherDraftReducer} from './weatherDraft'
import {WeatherSmartType, weatherKinds} from './weatherKinds'

/** Screen for editing a weather condition and its location. */
export function WeatherManager({navigation, route}: SceneScreenProps<'WeatherManager'>) {
  const {from} = route.params ?? {}
  const [{familyId}] = useState(readScreenFamily)
  const [draft, dispatch] = useReducer(weatherDraftReducer, route.params ?? {}, parseWeatherDraft)
  const {openMap} = usePlace({familyId, place: draft.place, dispatch})
  const {nameKey, confirmElementId, confirmTestId} = weatherKinds[draft.smartType]

  function confirm() {
    const weatherData = buildWeatherData(draft, familyId)
    const messageType = from === 'ValidityScope' ? 'selectWeatherScopeScope' : 'setWeather'
    // `ConditionSettings` starts an automation with the condition. The other screens receive the message instead.
    void handBackCondition(navigation, {from}, toWeatherCondition(weatherData), {messageType, weatherData})
  }

  return (
    <TitledPage
      title={t(nameKey)}
      headerProps={{bgColor: 'transparent'}}
      confirm={{elementId: confirmElementId, testID: confirmTestId, disabled: !isComplete(draft), onPress: confirm}}
    >
      <SettingRow
        name={t('smart_scene_add_conditions_weather_change_location')}
        elementId="custom_weatherManager_toSetLocation_000001"
        rightIcon
        onPress={openMap}
        style={styles.place}
      >
        <PlaceName address={draft.place.address} />
      </SettingRow>
      <WeatherOptions draft={draft} dispatch={dispatch} />
    </TitledPage>
  )
}

function WeatherOptions(props: WeatherRowsProps) {
  const {smartType} = props.draft
  if (smartType === WeatherSmartType.Weather) return <WeatherKindList {...props} />
  if (smartType === WeatherSmartType.Sun) return <SunRows {...props} />
  return <RuleRows {...props} />
}

const styles = StyleSheet.create({place: {marginHorizontal: 12.5, marginBottom: 12}})
