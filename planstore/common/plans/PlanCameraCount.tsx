import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import type {CameraCounts} from '../../core/devices'

interface PlanCameraCountProps extends CameraCounts {
  color: string
  /** Color of the number of bound cameras while the plan has room for more. */
  freeColor?: string
  icon?: ComponentProps<typeof FastImage>['source']
}

/** Line on a plan card with the number of bound cameras and the maximum, such as "1/4". */
export const PlanCameraCount = ({bound, allowed, color, freeColor = color, icon}: PlanCameraCountProps) => (
  <View style={styles.line}>
    {icon && <FastImage source={icon} style={styles.icon} />}
    <AppText size={14} color={color} style={styles.text}>
      {t('service_voucher_number_of_cameras') + getPunctuation().colon}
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
