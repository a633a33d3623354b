import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {type NavigationProp, type ParamListBase, useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {IntroduceBuyBar} from '../../common/buybar/IntroduceBuyBar'
import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {EmptyView} from '../../common/look/EmptyView'
import {ListFooter} from '../../common/look/ListFooter'
import {ListPlaceholder} from '../../common/look/ListPlaceholder'
import {PageFrame} from '../../common/look/PageFrame'
import {TrackedFlatList} from '../../common/look/TrackedFlatList'
import {getPlanDetailsTarget} from '../../common/plans/getPlanDetailsTarget'
import {HubPlanCard} from '../../common/plans/HubPlanCard'
import type {MyPlan} from '../../common/plans/parseMyPlans'
import type {PagedList} from '../../core/lists/usePagedList'
import {useGoBackOrExit, useNavigate} from '../../core/navigation'
import {useScreenParams} from '../../core/useScreenParams'
import type {PlanTab} from './fetchMyPlansPage'
import {PlanReminder} from './PlanReminder'
import {PlanTabs} from './PlanTabs'
import {useMyPlans} from './useMyPlans'
import {usePlanReminder} from './usePlanReminder'

const screenNames = {using: 'vInservice', waiting: 'vDeactivated'}

/** Screen that lists the user's active and unused plans in separate tabs. */
export function MyPlansScreen() {
  const params = useScreenParams<'vipStrategyIndex'>()
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const {colors} = usePluginTheme()
  const tab: PlanTab = params.tablabelIndex === 'waiting' ? 'waiting' : 'using'
  const setTab = (tab: PlanTab) => navigation.setParams({tablabelIndex: tab})
  const [barHeight, setBarHeight] = useState(0)
  const leave = useGoBackOrExit()
  const checkPurchase = useBuyCheck()
  const {lists, popRemind, reportView} = useMyPlans()
  const {reminder, close: closeReminder} = usePlanReminder({tab, waiting: lists.waiting.items, popRemind})
  const trackTab = useEffectEvent(() => reportView({v_screen_name: screenNames[tab]}))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab is tracked as a screen of its own
  useEffect(() => trackTab(), [tab])

  return (
    <PageFrame
      background={colors.c43}
      scroll={false}
      header={<Header title={t('vasGoods:qz_protect_headline')} onBackPress={leave} />}
      foreground={
        <>
          <IntroduceBuyBar
            checkPurchase={checkPurchase}
            useVipBottomPromotionColors={false}
            buyButtonElementId="vipStrategyIndex_buy_64e645"
            giftButtonElementId="vipStrategyIndex_exchange_479952"
            names={{screen: screenNames[tab], gift: 'vInservice_CardUse', buy: 'vInservice_Subscribe'}}
            onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}
          />
          <PlanReminder
            kind={reminder}
            onClose={closeReminder}
            onShowPlans={() => {
              closeReminder()
              setTab('waiting')
            }}
          />
        </>
      }
    >
      <PlanTabs selected={tab} onSelect={setTab} />
      <PlanList key={tab} plans={lists[tab]} bottom={barHeight + 30} />
    </PageFrame>
  )
}

function PlanList({plans, bottom}: {plans: PagedList<MyPlan>; bottom: number}) {
  const {colors} = usePluginTheme()
  return (
    <TrackedFlatList
      v_screen_name="vMyStrategyList"
      data={plans.items}
      keyExtractor={plan => plan.hubRowKey}
      renderItem={renderPlan}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.list, {paddingBottom: bottom}]}
      onEndReachedThreshold={0.1}
      onEndReached={() => void plans.more()}
      ListHeaderComponent={
        <>
          <View style={[styles.band, {backgroundColor: colors.c54}]} />
          <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
            {t('service.list.title')}
          </AppText>
        </>
      }
      ListFooterComponent={<ListFooter list={plans} />}
      ListEmptyComponent={
        <ListPlaceholder list={plans}>
          <EmptyView name="mobile_common_pic_nodevice" text={t('zoravezav_account_management_no_plan')} />
        </ListPlaceholder>
      }
    />
  )
}

const renderPlan = ({item}: {item: MyPlan}) => <MyPlanRow plan={item} />

function MyPlanRow({plan}: {plan: MyPlan}) {
  const go = useNavigate()
  return <HubPlanCard strategy={plan} onPress={() => go(getPlanDetailsTarget(plan))} />
}

const styles = StyleSheet.create({
  list: {gap: 15, paddingHorizontal: 25},
  band: {height: 10, marginHorizontal: -25},
  title: {marginTop: 15, fontWeight: 'bold'},
})
