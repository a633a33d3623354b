import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {View} from 'react-native'
import {NextArrow} from '../common/page/NextArrow'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import {TitledPage} from '../common/page/TitledPage'
import {sceneModuleConfig} from '../core/config'
import {getRemoteSourceUri} from '../core/images'
import type {SceneScreenProps} from '../core/routes'
import {WeatherUse} from '../core/weatherUse'
import {getWeatherMenu} from './getWeatherMenu'
import {weatherKinds} from './weatherKinds'

/** Screen that lists the kinds of weather conditions for an automation. */
export function Weather({navigation, route}: SceneScreenProps<'Weather'>) {
  const {type = WeatherUse.Trigger, from} = route.params ?? {}
  return (
    <TitledPage title={t('smart_scene_add_conditions_weather_change')} headerProps={{bgColor: 'transparent'}}>
      <OptionCard>
        {getWeatherMenu(type, isMainland()).map((smartType, index, shown) => {
          const {nameKey, icon, rowElementId} = weatherKinds[smartType]
          return (
            <View key={smartType} testID={`ItemClick${index}`}>
              <OptionRow
                item={{title: t(nameKey), icon: getRemoteSourceUri(icon), value: smartType}}
                contentDivider={index < shown.length - 1}
                elementId={rowElementId}
                onPress={() => navigation.push(sceneModuleConfig.weatherManager, {smartType, type, from})}
              >
                <NextArrow />
              </OptionRow>
            </View>
          )
        })}
      </OptionCard>
    </TitledPage>
  )
}
