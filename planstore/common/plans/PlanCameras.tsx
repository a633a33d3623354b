import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import type {CameraCounts} from '../../core/devices'

interface PlanCamerasProps extends CameraCounts {
  color: string
  /** Of the first number, while places are free. */
  freeColor?: string
  icon?: ComponentProps<typeof FastImage>['source']
}

/** The line of a plan's card that says how many cameras the plan has, and how many it can have. */
export const PlanCameras = ({bound, allowed, color, freeColor = color, icon}: PlanCamerasProps) => (
  <View style={styles.line}>
    {icon && <FastImage source={icon} style={styles.icon} />}
    <AppText size={14} color={color} style={styles.text}>
      {t('service_voucher_number_of_cameras') + marks().colon}
      <AppText size={14} color={bound < allowed ? freeColor : color}>
        {bound}
      </AppText>
      {`/${allowed}`}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  icon: {width: 15, height: 15},
  text: {flexShrink: 1},
})
