import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {PageFrame} from '../../common/look/PageFrame'
import {useNavigate} from '../../core/navigation'
import {parseRecords} from '../../core/records/fields'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useScreenParams} from '../../core/useScreenParams'
import {CloudStorageModeSelector} from './CloudStorageModeSelector'

/** Screen for the cloud recording mode of a single camera, or of several cameras of a plan. */
export function ModeSettingScreen() {
  const params = useScreenParams<'cloudStorageModeSetting'>()
  const {deviceList, strategyId, isFromModal = false, isFromMultiChannel = false} = params
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const report = useLoadReport({screen: 'vCloudStorageModeSetting'})
  useOnMount(() => report.contentShown('network'))

  const cameras = parseRecords(deviceList).map(toDeviceRef)
  const [first] = cameras
  const toCamera = isFromModal && first
  const toPlan = isFromMultiChannel && strategyId
  function goOn() {
    if (toCamera) go({route: 'vipStrategyServiceDetail', params: toCamera, how: 'popTo'})
    else if (toPlan) go({route: 'vipStrategyStrategyDetail', params: {strategyId}, how: 'replace'})
  }
  return (
    <PageFrame background={colors.c43} header={<Header bgColor="transparent" />} scroll={false}>
      <CloudStorageModeSelector cameras={cameras} hasConfirmButton={Boolean(toCamera || toPlan)} onSuccess={goOn}>
        <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
          {t('mode_cloud_storage_mode_title')}
        </AppText>
      </CloudStorageModeSelector>
    </PageFrame>
  )
}

const styles = StyleSheet.create({title: {marginTop: 12, fontWeight: 'bold'}})
