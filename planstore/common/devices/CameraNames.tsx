import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import type {Device} from '../../core/types'
import {PlanIcon} from '../look/PlanIcon'
import {lensName} from './lensName'

interface CameraNamesProps {
  device: Device
  color?: string | undefined
}

/** Name of a camera, with one line per lens. An icon marks a camera that is shared by another user. */
export function CameraNames({device, color}: CameraNamesProps) {
  const {colors} = usePluginTheme()
  const {channels = []} = device
  const hasLabels = channels.length > 0
  const lenses: Device[] = hasLabels ? channels : [device]
  return lenses.map((lens, index) => (
    <View key={lens.channelId ?? index} style={[styles.line, hasLabels && styles.wrapping]}>
      <AppText size={14} color={color ?? colors.c40} numberOfLines={1} style={styles.name}>
        {lens.deviceName ?? device.deviceName}
      </AppText>
      {lens.isShare && <PlanIcon name="icon_shared" size={25} />}
      {hasLabels && (
        <AppText size={11} color={colors.c41} numberOfLines={1} style={[styles.lens, {backgroundColor: colors.c54}]}>
          {lensName(lens)}
        </AppText>
      )}
    </View>
  ))
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', columnGap: 6, rowGap: 2},
  // Only the label tells the lenses of a camera apart, so it moves below a long name instead of being cut off.
  wrapping: {flexWrap: 'wrap'},
  name: {flexShrink: 1},
  lens: {flexShrink: 1, paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: 'hidden'},
})
