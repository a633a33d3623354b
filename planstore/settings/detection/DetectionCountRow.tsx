import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {Chevron} from '../../common/look/Chevron'
import type {DetectableObject} from '../device/parseDeviceSwitches'
import {AIColors} from './AIColors'

/** Row with today's number of detections of an object. Tapping it opens their recordings. */
export function DetectionCountRow({name, count, onPress}: {name: DetectableObject; count: number; onPress(): void}) {
  const {colors} = usePluginTheme()
  return (
    <TouchableView elementId="AI_data_15c1ed" style={styles.row} onPress={onPress}>
      <View style={[styles.dot, {backgroundColor: AIColors[name]}]} />
      <AppText size={15} color={colors.c40} style={styles.name}>
        {t(`switch.${name}`)}
      </AppText>
      <AppText size={15} color={colors.c41}>
        {count}
      </AppText>
      <Chevron size={16} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48},
  dot: {width: 8, height: 8, borderRadius: 4},
  name: {flex: 1},
})
