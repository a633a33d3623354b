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
import {checkUnusedForDevice, getPurchaseFacts} from '../../common/buying/purchaseChecks'
import {BottomBar} from '../../common/look/BottomBar'
import {PageFrame} from '../../common/look/PageFrame'
import {ThemedButton} from '../../common/look/ThemedButton'
import {NoNetwork} from '../../common/NoNetwork'
import {formatPlanTerm} from '../../common/plans/formatPlanTerm'
import {PlanCard} from '../../common/plans/PlanCard'
import {parseCachedStatus} from '../../common/plans/parseCachedStatus'
import {useStore} from '../../core/appModel'
import {caches} from '../../core/caches'
import {exactDeviceKey} from '../../core/cameraKeys'
import {getImage} from '../../core/images/getImage'
import {useNavigate} from '../../core/navigation'
import {withLoadingIfStale} from '../../core/planChanges'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {hasNoPlan, isCloudPlanActive} from '../../core/records/planActive'
import type {StrategyInfo} from '../../core/records/types'
import {fetchDevicesStrategy} from '../../core/services/device'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'
import {useScreenParams} from '../../core/useScreenParams'

const {chargeType} = protectModuleConfig
const isInUse = ({strategyStatus}: StrategyInfo) => isCloudPlanActive(strategyStatus)

/** Formats the line under the camera's name: the renewal date of its plan, or the date when its last plan ends. */
function formatRenewalOrEndDate(plans: readonly StrategyInfo[]): string {
  const [first, last] = [plans[0], plans.at(-1)]
  if (first?.renewFlag) return first.endTime ? formatPlanTerm(first) : ''
  return last?.endTime ? t('creditCardPay.str3') + getPunctuation().colon + last.endTime : ''
}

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

  const {data, status, reload} = useLoad<unknown>({
    key: exactDeviceKey(device),
    cached: cached && parseCachedStatus(cached),
    reloadOnFocus: true,
    async load() {
      const asked = fetchDevicesStrategy({...device, chargeType, enterFrom, humanActivity: '0'})
      const answer = await withLoadingIfStale(asked, caches.deviceStrategyListStore.read(device)?.updateTime)
      caches.deviceStrategyListStore.write(device, {data: answer})
      return answer
    },
    onLoaded: () => report.loadEnded(true),
    onFailed: () => report.loadEnded(false),
  })
  useOnMount(() => {
    if (cached) report.loadEnded(true, 'cache')
  })
  usePlanChangeListener(() => void reload())
  const hasUnused = useStore(() => getPurchaseFacts(device).unused) ?? false
  useVisit(() => void checkUnusedForDevice(device))
  useOnScreenView(() => report.viewed({v_is_shared_device: isShare}))
  useLoadingOverlay(!data && status === 'loading')

  const {strategyList, deviceInfo, strategyStatus} = parseDeviceStatus(data)
  const {deviceModelPic, deviceName, deviceOwnerId, devPaasFlag} = deviceInfo
  const mayBuy = isSameId(deviceOwnerId, protectModuleConfig.userId) || hasNoPlan(strategyStatus)
  const hasBar = Boolean(data) && mayBuy && !strategyList[0]?.renewFlag && (enabledSupportBuy || hasUnused)

  const cards = (plans: StrategyInfo[], elementId: string) =>
    plans.map((plan, place) => (
      <PlanCard
        key={plan.id ?? place}
        strategy={plan}
        freePeriod={false}
        elementId={elementId}
        onPress={() => go({route: 'vipStrategyStrategyDetail', params: {...device, isShare, strategyId: plan.id}})}
      />
    ))
  const heading = (key: string) => (
    <AppText role="heading" size={16} color={colors.c40} style={styles.bold}>
      {t(key)}
    </AppText>
  )
  const waiting = strategyList.filter(plan => !isInUse(plan))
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
      {Boolean(data) && (
        <View style={[styles.content, {paddingBottom: (hasBar ? barHeight : 0) + 30}]}>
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
          {heading('tabs.InService')}
          {cards(strategyList.filter(isInUse), 'StrategyList_using_5dad98')}
          {waiting.length > 0 && heading('common.waitting')}
          {cards(waiting, 'StrategyList_waiting_92c956')}
        </View>
      )}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  content: {gap: 12, paddingHorizontal: 25, paddingVertical: 15},
  device: {flexDirection: 'row', alignItems: 'center', gap: 12},
  image: {width: 60, height: 60, borderRadius: 10},
  names: {flexShrink: 1, gap: 4},
  bold: {fontWeight: 'bold'},
  bar: {position: 'absolute', gap: 7, paddingTop: 15},
})
