import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {EmptyView} from '../../common/look/EmptyView'
import {getBindStatus, groupLenses} from '../../core/devices'
import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'
import {StorageModeDeviceItem} from './StorageModeDeviceItem'

interface BoundCamerasProps {
  plan: BoundPlan
  /** Whether the user bought the plan. Other users can't open its cameras from here. */
  isOwner: boolean
  onOpen(camera: Device): void
  /** Called when the user wants to select other cameras. Undefined hides the button. */
  onManage?: (() => void) | undefined
}

/** Section with the cameras of a plan. */
export function BoundCameras({plan, isOwner, onOpen, onManage}: BoundCamerasProps) {
  const {colors} = usePluginTheme()
  const cameras = groupLenses(plan.bindedDevices, 'atFirstLens')
  return (
    <>
      <AppText role="heading" size={16} color={colors.c40} style={styles.title}>
        {`${t('service_plan_detail_camera')} (${getBindStatus(plan)})`}
      </AppText>
      {onManage && (
        <TouchableView
          elementId="StrategyDetail_addDevice_e0aff6"
          style={[styles.manage, {borderColor: colors.c10}]}
          onPress={onManage}
        >
          <AppText size={14} color={colors.c10} style={styles.centered}>
            {t('service_plan_detail_camera_management')}
          </AppText>
        </TouchableView>
      )}
      {cameras.map(camera => (
        <StorageModeDeviceItem key={camera.key} device={camera} disabled={!isOwner} onPress={onOpen} />
      ))}
      {!cameras.length && plan.strategyStatus !== 'expired' && (
        <EmptyView name="defaultNoDevice" text={t('service_plan_detail_no_linked_camera')} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  title: {fontWeight: 'bold'},
  manage: {padding: 12, borderWidth: 1, borderStyle: 'dashed', borderRadius: 10},
  centered: {textAlign: 'center'},
})
