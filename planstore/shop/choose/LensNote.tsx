import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {hasSeveralLenses} from '../../core/devices'
import type {Device} from '../../core/types'

interface LensNoteProps {
  devices: readonly Device[]
  isDark?: boolean
}

/** Note that each lens counts as a camera, shown if one of the cameras has several lenses. */
export function LensNote({devices, isDark = false}: LensNoteProps) {
  const {colors} = usePluginTheme()
  if (!devices.some(hasSeveralLenses)) return null
  return (
    <AppText size={11} color={isDark ? colors.c113 : colors.c41} style={styles.note}>
      {`* ${t('vasGoods:service_dual_lens_cameras_explain')}`}
    </AppText>
  )
}

const styles = StyleSheet.create({note: {paddingHorizontal: 24, paddingVertical: 8}})
