import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {checkUnusedForDevice} from '../../common/buying/purchaseChecks'
import {EmbeddedScreen} from '../../common/EmbeddedScreen'
import {checkUpgradeForIOS} from '../../common/landing/checkUpgradeForIOS'
import {NoNetwork} from '../../common/NoNetwork'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {withLoading} from '../../core/loading'
import {useGoBackOrExit} from '../../core/navigation'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {isCloudPlanActive} from '../../core/records/planActive'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {DeviceStrategyStatus} from '../../core/records/types'
import {fetchFreeInfo, fetchStatusWithInsight} from '../../core/services/device'
import {getUpgradeStrategyInfo} from '../../core/services/plans'
import {protectModuleConfig} from '../../core/settings/config'
import type {DeviceRef} from '../../core/types'
import {useRetryOnReturn} from '../../core/useRetryOnReturn'
import {useScreenParams} from '../../core/useScreenParams'
import {decideFreeLanding, type FreeLandingRoute} from './decideFreeLanding'
import {UnusedPlansScreen} from './UnusedPlansScreen'

/** Fetches a camera's plans. If the request fails, the camera counts as one without plans. */
async function fetchStatusOrEmpty(device: DeviceRef, enterFrom: string): Promise<DeviceStrategyStatus> {
  try {
    return await fetchStatusWithInsight(device, {enterFrom}, {quiet: true})
  } catch (failure) {
    reportError(failure)
    return parseDeviceStatus({})
  }
}

/** Decides which screen to show. Throws if the request for free plans fails and the user has no unused plans. */
async function fetchFreeLanding(device: DeviceRef, enterFrom: string): Promise<FreeLandingRoute> {
  const statusRequest = fetchStatusOrEmpty(device, enterFrom)
  const getLensCount = async () => (await statusRequest).deviceInfo.multiViewNum
  const [status, hasUnused, [freePlansResult], appStoreUpgrade, upgradeOffers] = await Promise.all([
    statusRequest,
    checkUnusedForDevice(device),
    // Users with unused plans don't need the free plans, so `allSettled` returns a failure instead of throwing it.
    Promise.allSettled([fetchFreeInfo(device, enterFrom)]),
    checkUpgradeForIOS({deviceList: [{...device}], getLensCount}),
    getUpgradeStrategyInfo(device).catch(reportError),
  ])
  // A camera with unlimited mobile data can't have a plan, which its service screen explains.
  if (status.unlimitedFlowFlag) return {name: 'vipStrategyServiceDetail', params: {}}
  if (freePlansResult.status === 'rejected' && !hasUnused) throw freePlansResult.reason
  return decideFreeLanding({
    paysByApple: Boolean(protectModuleConfig.appleFlag),
    hasPlan: isCloudPlanActive(status.strategyStatus),
    hasUnused,
    freePlans: parseFreePlans(freePlansResult.status === 'fulfilled' ? freePlansResult.value : undefined),
    appStoreUpgrade,
    upgradeOffers,
  })
}

/**
 * Landing screen for a camera without a plan. Decides which screen is most useful to the user and renders it in place.
 */
export function FreeLandingScreen() {
  const params = useScreenParams<'vipStrategyFreeStrategy'>()
  const [startTime] = useState(Date.now)
  const {colors} = usePluginTheme()
  const leave = useGoBackOrExit()
  const {
    data: page,
    status,
    reload,
  } = useLoad({
    load: () => withLoading(fetchFreeLanding(toDeviceRef(params), parseString(params.enter_from))),
  })
  useRetryOnReturn(status === 'failed', reload)
  if (page?.name === 'vipStrategyUnUsed') return <UnusedPlansScreen fromFree startTime={startTime} />
  if (page) return <EmbeddedScreen name={page.name} params={{...page.params, startTime}} />
  return (
    <View style={[styles.page, {backgroundColor: colors.c43}]}>
      <Header onBackPress={leave} />
      {status === 'failed' && <NoNetwork onRefresh={() => void reload()} />}
    </View>
  )
}

const styles = StyleSheet.create({page: {flex: 1}})
