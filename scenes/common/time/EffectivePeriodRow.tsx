import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {getRemoteSourceUri} from '../../core/images'
import type {EffectivePeriod} from '../../core/types'
import {SettingRow} from '../page/SettingRow'
import {formatPeriod} from './effectivePeriod'

interface EffectivePeriodRowProps {
  effectiveTime: EffectivePeriod
  onPress(): void
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** Row with the days and hours in which an automation may start, in local time. */
export function EffectivePeriodRow({effectiveTime, ...row}: EffectivePeriodRowProps) {
  const {colors} = usePluginTheme()
  const {time, days} = formatPeriod(effectiveTime)
  return (
    <SettingRow
      {...row}
      name={t('smart_scene_settings_period')}
      icon={getRemoteSourceUri('smart_icon_period_item')}
      elementId="custom_edit_effectiveTime_ebd56e"
      rightIcon
      wraps
    >
      <View style={styles.texts}>
        <Text size={14}>{time}</Text>
        <Text size={14} numberOfLines={2} color={colors.c41}>
          {/* Allow line breaks between the days. */}
          {days.replaceAll(',', ',\u200b')}
        </Text>
      </View>
    </SettingRow>
  )
}

const styles = StyleSheet.create({
  // The margin keeps the texts at the end even if they move below the name.
  texts: {maxWidth: '65%', marginStart: 'auto', alignItems: 'flex-end'},
})
