import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../../core/images/getImage'
import type {Device} from '../../core/types'
import {Chevron} from '../look/Chevron'
import {CameraNames} from './CameraNames'
import {getRowStatus} from './getRowStatus'

interface PlanStatusProps {
  device: Device
  /** Text that replaces the status of the camera's plan. */
  statusOverride: string | undefined
  /** Whether an arrow follows the status. */
  hasArrow: boolean
}

/** Image, lenses and plan status of a camera, side by side. */
export function CameraRowContent({hasRenewalBadge, ...status}: PlanStatusProps & {hasRenewalBadge: boolean}) {
  const {colors} = usePluginTheme()
  const {device} = status
  return (
    <>
      <FastImage source={getCameraImage(device)} style={styles.image} />
      <View style={styles.texts}>
        <View style={styles.names}>
          <CameraNames device={device} />
          <PlanStatus {...status} />
        </View>
        {hasRenewalBadge && (
          <AppText size={10} color={colors.c10} style={[styles.badge, {backgroundColor: colors.c10_10}]}>
            {t('service.type.autorenew')}
          </AppText>
        )}
      </View>
    </>
  )
}

/** Image, name and plan status of a camera, one below the other. Cards are too small to list each lens. */
export function CameraCardContent(status: PlanStatusProps) {
  const {device} = status
  return (
    <>
      <FastImage source={getCameraImage(device)} style={styles.largeImage} />
      <View>
        <CameraNames device={{...device, channels: []}} />
        <PlanStatus {...status} />
      </View>
      {Boolean(device.promoteFlag) && <FastImage source={getImage('saleLabel')} style={styles.sale} />}
    </>
  )
}

const getCameraImage = ({deviceModelPic}: Device) =>
  deviceModelPic ? {uri: deviceModelPic} : getImage('deviceDefaultPic')

function PlanStatus({device, statusOverride, hasArrow}: PlanStatusProps) {
  const {colors} = usePluginTheme()
  const status = getRowStatus(device.strategyStatus)
  const text = statusOverride ?? (status && t(status.textKey))
  if (!text) return null
  const color = statusOverride || status?.isGood ? colors.c80 : colors.c30
  return (
    <View style={styles.status}>
      <AppText size={12} color={color} numberOfLines={2} style={styles.statusText}>
        {text}
      </AppText>
      {hasArrow && <Chevron size={12} color={color} />}
    </View>
  )
}

const styles = StyleSheet.create({
  image: {width: 40, height: 40, borderRadius: 8},
  // If the badge doesn't fit beside a long name, it wraps below.
  texts: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 4},
  names: {flexShrink: 1, gap: 4},
  badge: {
    alignSelf: 'flex-start',
    marginStart: 'auto',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
  },
  largeImage: {width: 60, height: 60, borderRadius: 8},
  sale: {position: 'absolute', top: 0, end: 0, width: 36, height: 20},
  status: {flexDirection: 'row', alignItems: 'center', gap: 4},
  statusText: {flexShrink: 1},
})
