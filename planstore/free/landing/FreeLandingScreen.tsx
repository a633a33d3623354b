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
import {canBuyInAppStore} from '../../core/appStore/appStore'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {withLoading} from '../../core/loading'
import {useGoBackOrExit} from '../../core/navigation'
import {isCloudPlanActive} from '../../core/records/planActive'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import {fetchFreeInfo, fetchStatusWithInsight} from '../../core/services/device'
import {getUpgradeStrategyInfo} from '../../core/services/plans'
import type {DeviceRef} from '../../core/types'
import {useRetryOnReturn} from '../../core/useRetryOnReturn'
import {useScreenParams} from '../../core/useScreenParams'
import {decideFreeLanding, type FreeLandingRoute} from './decideFreeLanding'
import {UnusedPlansScreen} from './UnusedPlansScreen'

/**
 * Decides which screen to show. Throws if the request for free plans or the camera's status fails and the decision
 * depends on it.
 */
async function fetchFreeLanding(device: DeviceRef, enterFrom: string): Promise<FreeLandingRoute> {
  // Check this first, because the requests below depend on it.
  const paysByApple = await canBuyInAppStore()
  const statusRequest = fetchStatusWithInsight(device, {enterFrom}, {quiet: true})
  // Fails along with the request, because an upgrade for a wrong number of lenses wouldn't cover the camera.
  const getLensCount = async () => (await statusRequest).deviceInfo.multiViewNum
  const [[statusResult, freePlansResult], hasUnused, appStoreUpgrade, upgradeOffers] = await Promise.all([
    // Not all users need both of them, so `allSettled` returns a failure instead of throwing it.
    Promise.allSettled([statusRequest, fetchFreeInfo(device, enterFrom)]),
    checkUnusedForDevice(device),
    checkUpgradeForIOS({deviceList: [{...device}], getLensCount}),
    getUpgradeStrategyInfo(device).catch(reportError),
  ])
  const status = statusResult.status === 'fulfilled' ? statusResult.value : undefined
  // A camera with unlimited mobile data can't have a plan, which its service screen explains.
  if (status?.unlimitedFlowFlag) return {name: 'vipStrategyServiceDetail', params: {}}
  if (freePlansResult.status === 'rejected' && !hasUnused) throw freePlansResult.reason
  const freePlans = parseFreePlans(freePlansResult.status === 'fulfilled' ? freePlansResult.value : undefined)
  // Without an unused or free plan, the next screen depends on the camera's status.
  if (statusResult.status === 'rejected' && !hasUnused && !freePlans.canFree) throw statusResult.reason
  return decideFreeLanding({
    paysByApple,
    hasPlan: isCloudPlanActive(status?.strategyStatus),
    hasUnused,
    freePlans,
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
