import {isMainland} from '@app/runtime/edition'
import {t} from '@app/runtime/i18n/t'
import type {RouteProp} from '@react-navigation/native'
import {View} from 'react-native'
import {NextArrow} from '../common/NextArrow'
import {OptionCard} from '../common/OptionCard'
import {OptionRow} from '../common/OptionRow'
import {TitledPage} from '../common/TitledPage'
import type {SceneNavigation} from '../core/openScreen'
import {getRemoteSourceUri} from '../core/pictures'
import {sceneModuleConfig} from '../core/sceneModuleConfig'
import type {WeatherParams} from './weatherCond'
import {weatherKinds} from './weatherKinds'
import {weatherMenu} from './weatherMenu'

export interface WeatherScreenProps {
  navigation: SceneNavigation
  route: RouteProp<Record<string, WeatherParams | undefined>>
}

/** What of the weather can start or limit an automation. */
export function Weather({navigation, route}: WeatherScreenProps) {
  const {type = 1, from} = route.params ?? {}
  return (
    <TitledPage title={t('smart_scene_add_conditions_weather_change')} headerProps={{bgColor: 'transparent'}}>
      <OptionCard>
        {weatherMenu(type, isMainland()).map((smartType, index, shown) => {
          const {nameKey, icon, rowId} = weatherKinds[smartType]
          return (
            <View key={smartType} testID={`ItemClick${index}`}>
              <OptionRow
                item={{title: t(nameKey), icon: getRemoteSourceUri(icon), value: smartType}}
                contentDivider={index < shown.length - 1}
                elementId={rowId}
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
