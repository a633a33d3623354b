import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Header} from '@app/services/ui/Header'
import {TouchableView} from '@app/services/ui/TouchableView'
import {DirectedView} from '@app/ui/DirectedView'
import {navigationBarHeight} from '@app/ui/metrics'
import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {LightStatusBar} from '../../common/look/LightStatusBar'
import {PlanIcon} from '../../common/look/PlanIcon'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {PlanCard} from '../../common/plans/PlanCard'
import {WithTheme} from '../../core/grades/WithTheme'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import {useScreenParams} from '../../core/useScreenParams'
import {BenefitSheet} from './BenefitSheet'
import {BoundCameras} from './BoundCameras'
import {CancelRenewDialog} from './CancelRenewDialog'
import {getPlanActions} from './getPlanActions'
import {PlanButtons} from './PlanButtons'
import {PlanNoticesAndOwner} from './PlanNoticesAndOwner'
import {useDetailActions} from './useDetailActions'
import {type PlanDetailData, usePlanDetail} from './usePlanDetail'

type Params = Routes['vipStrategyStrategyDetail']

/**
 * Screen with the details of a plan. Another plan may open in this same screen, so the key resets the state for each
 * plan.
 */
export function PlanDetailScreen() {
  const params = useScreenParams<'vipStrategyStrategyDetail'>()
  return <PlanDetailView key={params.strategyId} params={params} />
}

function PlanDetailView({params}: {params: Partial<Params>}) {
  const {strategyId, isShare, enter_from: enterFrom = ''} = params
  const device = pickDeviceRef(params)
  const detail = usePlanDetail({strategyId, device, enterFrom})
  const {colors, isRTL} = usePluginTheme()
  useOnScreenView(() => detail.reportView({v_is_shared_device: isShare}))
  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      {detail.shown ? <LoadedPlanDetail shown={detail.shown} detail={detail} /> : <Header />}
    </DirectedView>
  )
}

function LoadedPlanDetail({shown, detail}: {shown: PlanDetailData; detail: ReturnType<typeof usePlanDetail>}) {
  const {plan, payType, nextPrice} = shown
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  const [barHeight, setBarHeight] = useState(0)
  const actions = useDetailActions(shown, detail)
  const isOwner = isSameId(plan.strategyOwnerId, protectModuleConfig.userId)
  const {appleFlag} = protectModuleConfig
  const buttons = getPlanActions(plan, {isOwner, payType, appleFlag, enabledSupportBuy})
  return (
    <>
      <LightStatusBar />
      <View style={styles.header}>
        <HeaderBackground grade={plan.grade} offset={0} />
        <Header
          bgColor="transparent"
          title={t('page.title.strategyDetail')}
          titleStyle={{color: colors.c43}}
          backIconColor={colors.c43}
          right={
            isOwner &&
            plan.renewFlag && (
              <TouchableView
                testID="payinformation"
                hitSlop={10}
                elementId="StrategyDetail_renewInfo_7f3c9d"
                aria-label={t('page.title.renewInfo')}
                onPress={actions.openRenewInfo}
              >
                <PlanIcon name="icon_payinformation" size={24} color={colors.c43} />
              </TouchableView>
            )
          }
        />
      </View>
      <TrackedScrollView v_screen_name="vPackageDetails" showsVerticalScrollIndicator={false}>
        <HeaderBackground grade={plan.grade} offset={-(navigationBarHeight + top)} />
        <View style={[styles.content, {paddingBottom: barHeight + 30}]}>
          <PlanCard
            strategy={plan}
            nextPrice={nextPrice}
            elementId="StrategyDetail_strategyCard_c0e299"
            onPress={actions.showBenefits}
          />
          <PlanNoticesAndOwner plan={plan} />
          <BoundCameras
            plan={plan}
            isOwner={isOwner}
            onOpen={actions.openCamera}
            onManage={buttons.cameras && actions.selectCameras}
          />
        </View>
      </TrackedScrollView>
      <PlanButtons
        actions={buttons}
        isLoading={detail.isLoading}
        onRetry={() => void detail.reload()}
        orderNo={plan.operateId ?? ''}
        onPayment={actions.openRenewInfo}
        onModify={actions.modify}
        onBuy={actions.buy}
        onCancel={actions.askToCancel}
        onChanged={actions.openChangedPlan}
        onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}
      />
      <CancelRenewDialog
        visible={actions.isConfirmingCancellation}
        onCancel={actions.keepRenewal}
        onConfirm={actions.confirmCancellation}
      />
      <BenefitSheet benefits={actions.benefits} grade={plan.grade} onClose={actions.hideBenefits} />
    </>
  )
}

/**
 * Background image at the top of the screen. It's drawn twice, so that the part behind the header stays in place while
 * the rest scrolls away.
 */
function HeaderBackground({grade, offset}: {grade: string; offset: number}) {
  const {isRTL} = usePluginTheme()
  const {width} = useWindowDimensions()
  const {top} = useSafeAreaInsets()
  const size = {width, height: (width / 750) * 474 - (top ? 0 : 40)}
  return (
    <FastImage
      source={WithTheme(grade).strategyDetailBg}
      resizeMode="stretch"
      style={[styles.ground, size, {top: offset}, isRTL && styles.mirrored]}
    />
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  header: {overflow: 'hidden'},
  ground: {position: 'absolute', start: 0},
  mirrored: {transform: [{scaleX: -1}]},
  content: {gap: 15, paddingHorizontal: 25, paddingTop: 10},
})
