import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useVisit} from '@app/runtime/screen/useVisit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {checkUnusedForDevice} from '../../common/buying/purchaseChecks'
import {useHasUnusedPlan} from '../../common/buying/useHasUnusedPlan'
import {BottomBar} from '../../common/look/BottomBar'
import {PageFrame} from '../../common/look/PageFrame'
import {ThemedButton} from '../../common/look/ThemedButton'
import {NoNetwork} from '../../common/NoNetwork'
import {formatPlanTerm} from '../../common/plans/formatPlanTerm'
import {PlanCard} from '../../common/plans/PlanCard'
import {parseCachedStatus} from '../../common/plans/parseCachedStatus'
import {caches} from '../../core/caches'
import {exactDeviceKey} from '../../core/cameraKeys'
import {getImage} from '../../core/images/getImage'
import {useNavigate} from '../../core/navigation'
import {withLoadingIfStale} from '../../core/planChanges'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {hasNoPlan, isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'
import {fetchDevicesStrategy} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import type {Id} from '../../core/types'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'
import {useScreenParams} from '../../core/useScreenParams'

const {chargeType} = protectModuleConfig

/** Screen that lists all plans of one camera. */
export function CameraPlansScreen() {
  const params = useScreenParams<'vipStrategyStrategyList'>()
  const {deviceId = '', channelId, productId, isShare = false, enter_from: enterFrom = ''} = params
  const device = {deviceId, channelId, productId}
  const cached = caches.deviceStrategyListStore.read(device)?.data
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const [barHeight, setBarHeight] = useState(0)
  const report = useLoadReport({screen: 'vDeviceStrategyList', camera: device})

  const {data, status, reload} = useLoad<DeviceStrategyStatus>({
    key: exactDeviceKey(device),
    cached: cached ? parseCachedStatus(cached) : undefined,
    reloadOnFocus: true,
    async load() {
      const request = fetchDevicesStrategy({...device, chargeType, enterFrom, humanActivity: '0'})
      const response = await withLoadingIfStale(request, caches.deviceStrategyListStore.read(device)?.updateTime)
      caches.deviceStrategyListStore.write(device, {data: response})
      return parseDeviceStatus(response)
    },
    onLoaded: () => report.loadEnded(true),
    onFailed: () => report.loadEnded(false),
  })
  useOnMount(() => {
    if (cached) report.loadEnded(true, 'cache')
  })
  usePlanChangeListener(() => void reload())
  const hasUnused = useHasUnusedPlan(device) ?? false
  // Updates `hasUnused`.
  useVisit(() => void checkUnusedForDevice(device))
  useOnScreenView(() => report.viewed({v_is_shared_device: isShare}))
  useLoadingOverlay(!data && status === 'loading')

  const hasBar = data !== undefined && canGetPlan(data) && (enabledSupportBuy || hasUnused)
  const devPaasFlag = data?.deviceInfo.devPaasFlag
  return (
    <PageFrame
      background={colors.c43}
      header={<Header />}
      replacement={!data && status === 'failed' && <NoNetwork onRefresh={() => void reload()} />}
      foreground={
        hasBar && (
          <BottomBar style={styles.bar} onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}>
            {enabledSupportBuy && (
              <ThemedButton
                elementId="StrategyList_buy_f921dc"
                onPress={() => go({route: 'vipStrategyGoods', params: {...device, isShare, devPaasFlag}})}
              >
                {t('device.buy.more')}
              </ThemedButton>
            )}
            {hasUnused && (
              <ThemedButton
                type="text"
                elementId="StrategyList_store_2b6844"
                onPress={() => go({route: 'vipStrategyUnUsed', params: {...device, devPaasFlag}})}
              >
                {t('common.unused')}
              </ThemedButton>
            )}
          </BottomBar>
        )
      }
    >
      {data && (
        <View style={[styles.content, {paddingBottom: (hasBar ? barHeight : 0) + 30}]}>
          <CameraPlans
            status={data}
            onOpenPlan={strategyId =>
              go({route: 'vipStrategyStrategyDetail', params: {...device, isShare, strategyId}})
            }
          />
        </View>
      )}
    </PageFrame>
  )
}

/** Whether the user can get another plan for the camera: not if a friend pays for its plan, or if its plan renews. */
function canGetPlan({deviceInfo, strategyStatus, strategyList}: DeviceStrategyStatus): boolean {
  const isOwner = isSameId(deviceInfo.deviceOwnerId, protectModuleConfig.userId)
  const isRenewing = strategyList[0]?.renewFlag
  return (isOwner || hasNoPlan(strategyStatus)) && !isRenewing
}

interface CameraPlansProps {
  status: DeviceStrategyStatus
  onOpenPlan(strategyId: Id | undefined): void
}

/** The camera, followed by its active plans and then all others. */
function CameraPlans({status: {deviceInfo, strategyList}, onOpenPlan}: CameraPlansProps) {
  const {colors} = usePluginTheme()
  const {deviceModelPic, deviceName} = deviceInfo
  const activePlans = strategyList.filter(plan => isCloudPlanActive(plan.strategyStatus))
  const otherPlans = strategyList.filter(plan => !isCloudPlanActive(plan.strategyStatus))
  return (
    <>
      <View style={styles.device}>
        <FastImage
          source={deviceModelPic ? {uri: deviceModelPic} : getImage('deviceDefaultImg')}
          style={styles.image}
        />
        <View style={styles.names}>
          <AppText size={20} color={colors.c40} style={styles.bold}>
            {deviceName}
          </AppText>
          <AppText size={11} color={colors.c41}>
            {formatRenewalOrEndDate(strategyList)}
          </AppText>
        </View>
      </View>
      <Heading>{t('tabs.InService')}</Heading>
      <PlanCards plans={activePlans} elementId="StrategyList_using_5dad98" onOpenPlan={onOpenPlan} />
      {otherPlans.length > 0 && <Heading>{t('common.waitting')}</Heading>}
      <PlanCards plans={otherPlans} elementId="StrategyList_waiting_92c956" onOpenPlan={onOpenPlan} />
    </>
  )
}

/** Formats the line under the camera's name: the renewal date of its plan, or the date when its last plan ends. */
function formatRenewalOrEndDate(plans: readonly StrategyInfo[]): string {
  const firstPlan = plans[0]
  if (firstPlan?.renewFlag) return firstPlan.endTime ? formatPlanTerm(firstPlan) : ''
  const lastPlan = plans.at(-1)
  return lastPlan?.endTime ? t('creditCardPay.str3') + getPunctuation().colon + lastPlan.endTime : ''
}

function Heading({children}: {children: string}) {
  const {colors} = usePluginTheme()
  return (
    <AppText role="heading" size={16} color={colors.c40} style={styles.bold}>
      {children}
    </AppText>
  )
}

interface PlanCardsProps extends Pick<CameraPlansProps, 'onOpenPlan'> {
  plans: readonly StrategyInfo[]
  elementId: string
}

const PlanCards = ({plans, elementId, onOpenPlan}: PlanCardsProps) =>
  plans.map((plan, index) => (
    <PlanCard
      key={plan.id ?? index}
      strategy={plan}
      freePeriod={false}
      elementId={elementId}
      onPress={() => onOpenPlan(plan.id)}
    />
  ))

const styles = StyleSheet.create({
  content: {gap: 12, paddingHorizontal: 25, paddingVertical: 15},
  device: {flexDirection: 'row', alignItems: 'center', gap: 12},
  image: {width: 60, height: 60, borderRadius: 10},
  names: {flexShrink: 1, gap: 4},
  bold: {fontWeight: 'bold'},
  bar: {position: 'absolute', gap: 7, paddingTop: 15},
})
