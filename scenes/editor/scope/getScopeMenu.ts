import {t} from '@app/runtime/i18n/t'
import {WeatherUse} from '../../core/weatherUse'
import {DeviceUse} from '../device/deviceUse'
import type {ScreenKind} from '../sheets/itemKind'
import type {MenuEntry} from '../sheets/TypeMenuSheet'

const from = 'ValidityScope'

/** Returns the menu of status conditions that can be added. */
export const getScopeMenu = (): MenuEntry<ScreenKind>[] => [
  {
    elementId: 'custom_selectStatusCondition_deviceStatus_00001',
    icon: 'smart_mode_device',
    title: t('smart_scene_settings_add_status_condition_device_status'),
    subTitle: t('smart_scene_settings_add_status_condition_device_status_eg'),
    route: 'SelectDevice',
    params: {type: DeviceUse.Status, smartType: 'auto', from},
  },
  {
    elementId: 'custom_selectStatusCondition_weather_00002',
    icon: 'smart_mode_weatherchanges',
    title: t('smart_scene_settings_add_status_condition_weather_status'),
    subTitle: t('smart_scene_settings_add_status_condition_weather_status_eg'),
    route: 'Weather',
    params: {type: WeatherUse.Status, from},
  },
]
