import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useReturn} from '@app/runtime/screen/useReturn'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet} from 'react-native'
import {NoNetwork} from '../../common/NoNetwork'
import {type BoundPlan, requestStrategyDetail} from '../../core/services/plans'
import {protectModuleConfig} from '../../core/settings/config'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {useScreenParams} from '../../core/useScreenParams'
import {CameraSelectionList} from './CameraSelectionList'

/** Identifies the plug-in in this screen's load event. Analytics expects `f_service_type` here instead of `module`. */
const sender = {f_service_type: protectModuleConfig.f_service_type}

/** Screen for selecting the cameras that a plan covers. */
export function BindCamerasScreen() {
  const params = useScreenParams<'vipStrategySelectDevice'>()
  const {strategyId = ''} = params
  const {colors, isRTL} = usePluginTheme()
  const report = useLoadReport({screen: 'vStrategySelectDevice', sender})
  const {data, status, reload, refetch} = useLoad<BoundPlan>({
    key: String(strategyId),
    load: ({quiet}) => requestStrategyDetail({id: strategyId}, {quiet}),
    onFailed: () => report.loadEnded(false),
  })
  // The plan's cameras may have been changed on another phone.
  useReturn(() => void refetch())
  useOnMount(() => report.viewed())
  useLoadingOverlay(!data && status === 'loading')
  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      {data ? (
        <CameraSelectionList
          // Remount if the plan's cameras have changed meanwhile, because saving the old selection would undo that.
          key={[...data.oldBindDevices].sort().join()}
          plan={{...data, strategyId}}
          params={params}
          isReloading={status === 'loading'}
          onLoadEnded={report.loadEnded}
        />
      ) : (
        <>
          <Header bgColor="transparent" />
          {/* Same position as in `CameraSelectionList`, so that the title doesn't move once the plan has loaded. */}
          <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
            {t('service_plan_detail_linked_camera')}
          </AppText>
          {status === 'failed' && <NoNetwork onRefresh={() => void reload()} />}
        </>
      )}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  title: {paddingVertical: 12, paddingHorizontal: 20, fontWeight: 'bold'},
})
