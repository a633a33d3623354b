import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {getImage} from '../../core/images/getImage'
import {isCloudPlanActive} from '../../core/records/planActive'
import type {StatusDevice, StrategyInfo} from '../../core/records/types'
import {DecryptionPermissionBanner} from './DecryptionPermissionBanner'
import {PlanStatusTag, type PlanStatusTagProps} from './PlanStatusTag'

interface DeviceServiceHeaderProps extends PlanStatusTagProps {
  deviceInfo: Pick<StatusDevice, 'deviceName' | 'deviceModelPic'>
  currentStrategy: StrategyInfo
  isShare: boolean
}

/** Header that shows the camera and the status of its plan. */
export function DeviceServiceHeader({
  deviceInfo,
  currentStrategy,
  strategyStatus,
  expiredTime,
  showFreeStrategy,
  isShare,
}: DeviceServiceHeaderProps) {
  const {colors} = usePluginTheme()
  const {deviceName, deviceModelPic} = deviceInfo
  // Transparent if there is a plan, so that the background image of its grade shows through.
  const backgroundColor = currentStrategy.serviceTime ? undefined : colors.c43
  const needsDecryption = !isShare && isCloudPlanActive(strategyStatus)
  return (
    <View style={{backgroundColor}}>
      <DecryptionPermissionBanner needed={needsDecryption} />
      <View style={styles.device}>
        <FastImage
          source={deviceModelPic ? {uri: deviceModelPic} : getImage('deviceDefaultImg')}
          resizeMode="stretch"
          style={styles.image}
        />
        <View style={styles.texts}>
          <View style={styles.name}>
            <AppText size={20} color={colors.c40} numberOfLines={isShare ? 1 : undefined} style={styles.bold}>
              {deviceName}
            </AppText>
            {isShare && <PlanIcon name="icon_shared" size={28} />}
          </View>
          <PlanStatusTag
            strategyStatus={strategyStatus}
            currentStrategy={currentStrategy}
            expiredTime={expiredTime}
            showFreeStrategy={showFreeStrategy}
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  device: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingVertical: 10},
  image: {width: 60, height: 60},
  texts: {flex: 1, gap: 6},
  name: {flexDirection: 'row', alignItems: 'center', gap: 4},
  bold: {flexShrink: 1, fontWeight: 'bold'},
})
