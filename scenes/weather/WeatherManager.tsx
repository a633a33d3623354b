import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useReducer, useState} from 'react'
import {StyleSheet} from 'react-native'
import {toWeatherCondition} from '../common/device/toWeatherCondition'
import {SettingRow} from '../common/page/SettingRow'
import {TitledPage} from '../common/page/TitledPage'
import {handBackCondition} from '../core/handBack'
import type {SceneScreenProps} from '../core/routes'
import {readScreenFamily} from '../core/screenFamily'
import {PlaceName} from './PlaceName'
import {RuleRows} from './RuleRows'
import {SunRows} from './SunRows'
import {usePlace} from './usePlace'
import {WeatherKindList} from './WeatherKindList'
import {parseWeatherDraft} from './weatherCond'
import {weatherData} from './weatherData'
import {isComplete, weatherDraftReducer} from './weatherDraft'
import {WeatherSmartType, weatherKinds} from './weatherKinds'

/** Screen for editing a weather condition and its location. */
export function WeatherManager({navigation, route}: SceneScreenProps<'WeatherManager'>) {
  const {isRTL} = usePluginTheme()
  const {from} = route.params ?? {}
  const [{familyId}] = useState(readScreenFamily)
  const [draft, dispatch] = useReducer(weatherDraftReducer, route.params ?? {}, parseWeatherDraft)
  const {openMap} = usePlace({familyId, place: draft.place, dispatch})
  const {nameKey, confirmElementId, confirmTestId} = weatherKinds[draft.smartType]

  const confirm = () => {
    const answer = weatherData(draft, familyId, isRTL)
    const messageType = from === 'ValidityScope' ? 'selectWeatherScopeScope' : 'setWeather'
    void handBackCondition(navigation, {from}, toWeatherCondition(answer), {messageType, weatherData: answer})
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
      {draft.smartType === WeatherSmartType.Weather ? (
        <WeatherKindList draft={draft} dispatch={dispatch} />
      ) : draft.smartType === WeatherSmartType.Sun ? (
        <SunRows draft={draft} dispatch={dispatch} />
      ) : (
        <RuleRows draft={draft} dispatch={dispatch} />
      )}
    </TitledPage>
  )
}

const styles = StyleSheet.create({place: {marginHorizontal: 12.5, marginBottom: 12}})
