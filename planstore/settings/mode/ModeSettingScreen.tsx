import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {PageFrame} from '../../common/look/PageFrame'
import {type NavigationTarget, useNavigate} from '../../core/navigation'
import {parseRecords} from '../../core/records/fields'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {Routes} from '../../core/routes'
import {useLoadReport} from '../../core/track/useLoadReport'
import type {DeviceRef} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {CloudStorageModeSelector} from './CloudStorageModeSelector'

/** Screen for the cloud recording mode of a single camera, or of several cameras of a plan. */
export function ModeSettingScreen() {
  const params = useScreenParams<'cloudStorageModeSetting'>()
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const report = useLoadReport({screen: 'vCloudStorageModeSetting'})
  useOnMount(() => report.contentShown('network'))

  const cameras = parseRecords(params.deviceList).map(toDeviceRef)
  const nextTarget = getNextTarget(params, cameras[0])
  return (
    <PageFrame background={colors.c43} header={<Header bgColor="transparent" />} scroll={false}>
      <CloudStorageModeSelector
        cameras={cameras}
        hasConfirmButton={nextTarget !== undefined}
        onSuccess={() => {
          if (nextTarget) go(nextTarget)
        }}
      >
        <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
          {t('mode_cloud_storage_mode_title')}
        </AppText>
      </CloudStorageModeSelector>
    </PageFrame>
  )
}

/** Returns the screen that follows a change of the mode. Undefined if the user stays on this one. */
function getNextTarget(
  {strategyId, isFromModal, isFromMultiChannel}: Partial<Routes['cloudStorageModeSetting']>,
  camera: DeviceRef | undefined,
): NavigationTarget | undefined {
  if (isFromModal && camera) return {route: 'vipStrategyServiceDetail', params: camera, how: 'popTo'}
  if (isFromMultiChannel && strategyId)
    return {route: 'vipStrategyStrategyDetail', params: {strategyId}, how: 'replace'}
  return undefined
}

const styles = StyleSheet.create({title: {marginTop: 12, fontWeight: 'bold'}})
