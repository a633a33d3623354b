import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {getGradeLook, NO_PLAN_TAB} from '../../core/grades/getGradeLook'
import type {PromotionResource} from '../../core/models/app'
import type {Device} from '../../core/types'
import {GradeChangeTabs} from '../choose/GradeChangeTabs'
import {GradeOffers, getGradeTabs} from '../choose/GradeOffers'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {AddOnOffers} from './AddOnOffers'
import type {ShownBenefit} from './chooseBenefits'
import type {ShopLayout} from './displaySettings'
import type {GoodsEntry} from './goodsEntry'
import {type GoodsPageAction, type GoodsPageState, getPageTitle, getPlanSpecs, isFilteredOut} from './goodsPageReducer'
import {NothingForSale} from './NothingForSale'
import {PromotionBanner} from './PromotionBanner'
import {RecommendRights} from './RecommendRights'
import {SelectedCamerasBar} from './SelectedCamerasBar'

interface GoodsPageBodyProps {
  page: GoodsPageState
  change(action: GoodsPageAction): void
  layout: ShopLayout
  entry: GoodsEntry
  devices: Device[]
  rights: ShownBenefit[]
  promotionResources: PromotionResource[]
  supportDescriptiveAlertLevels: string[]
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
}

/** Scrollable content of the shop screen, where the user chooses a plan or the add-on. */
export function GoodsPageBody({
  page,
  change,
  layout,
  entry,
  devices,
  rights,
  promotionResources,
  supportDescriptiveAlertLevels,
  onSelectedLayout,
}: GoodsPageBodyProps) {
  const {colors} = usePluginTheme()
  const {plan, isNoPlan} = page
  const isDark = layout === 'benefits'
  const selectedTab = isNoPlan ? NO_PLAN_TAB.value : plan.goods?.grade
  const {themeColor} = getGradeLook('vipStrategy', selectedTab)
  const specs = getPlanSpecs(page)
  const gradeTabs = getGradeTabs(specs, plan)
  const title = isNoPlan ? t('vasGoods:service_new_purchase_page_title_no_plan') : getPageTitle(page)
  const screenInfo = {
    screenName: entry.screenName,
    enter_from: entry.enterFrom,
    themeMode: isDark ? 'dark' : 'light',
  } as const
  const offersProps = {devices, screenInfo, onSelectedLayout}

  function chooseTab(value: string) {
    if (value === NO_PLAN_TAB.value) change({type: 'choseNoPlan'})
    else change({type: 'chose', spec: 'grade', value})
  }

  const benefits = (
    <RecommendRights
      rights={rights}
      layout={layout}
      title={title}
      checkMarkColors={[colors[themeColor.rightsIconColor], colors[themeColor.rightsIconInsetColor]]}
    />
  )
  return (
    <>
      {layout === 'cameras' && devices.length > 0 && (
        <SelectedCamerasBar selected={devices} totalChannelNum={page.list?.totalChannelNum} />
      )}
      {layout === 'benefits' && benefits}
      {layout === 'noPlanTab' && (
        <AppText role="heading" size={23} color={colors.c40} style={styles.title}>
          {title}
        </AppText>
      )}
      <PromotionBanner chargeType="vipStrategy" promotionResources={promotionResources} />
      <GradeChangeTabs
        tabs={layout === 'noPlanTab' ? [NO_PLAN_TAB, ...gradeTabs] : gradeTabs}
        selected={selectedTab ?? ''}
        onChange={({value}) => chooseTab(value)}
        style={{
          isSpecialOneTab: true,
          indicatorSelectedColor: colors[isDark ? themeColor.rightsIconColor : themeColor.theme],
          textSelectedColor: isDark ? colors.c113 : colors.c40,
        }}
        extroInfo={{...screenInfo, supportDescriptiveAlertLevels}}
      />
      {layout === 'noPlanTab' && benefits}
      {isNoPlan ? (
        <AddOnOffers {...offersProps} page={page} change={change} />
      ) : (
        <GradeOffers
          {...offersProps}
          specs={specs}
          selection={plan}
          onChoose={(spec, value) => change({type: 'chose', spec, value})}
          promotionResources={promotionResources}
        />
      )}
      {!isNoPlan && isFilteredOut(page.list, plan) && <NothingForSale />}
    </>
  )
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: 24, paddingVertical: 12, lineHeight: 32, fontWeight: 'bold', textAlign: 'center'},
})
