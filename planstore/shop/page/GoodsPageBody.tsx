import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {choices, getDurationVariants, type SelectionState} from '../../core/goods/selection'
import {getGradeLook, NO_PLAN_TAB} from '../../core/grades/getGradeLook'
import type {PromotionResource} from '../../core/models/app'
import type {Device} from '../../core/types'
import {GradeChangeTabs} from '../choose/GradeChangeTabs'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {OfferOptions} from '../choose/OfferOptions'
import {ServiceTimeGoodsCard} from '../choose/ServiceTimeGoodsCard'
import {AddonGoodsCard} from './AddonGoodsCard'
import type {ShownBenefit} from './chooseBenefits'
import type {GoodsEntry} from './goodsEntry'
import {
  type GoodsPageAction,
  type GoodsPageState,
  getAddOnSpecs,
  getPageTitle,
  getPlanSpecs,
  isAddOnTicked,
} from './goodsPageReducer'
import {NothingForSale} from './NothingForSale'
import {PromotionBanner} from './PromotionBanner'
import {RecommendRights} from './RecommendRights'
import {SelectedCamerasBar} from './SelectedCamerasBar'

interface GoodsPageBodyProps {
  page: GoodsPageState
  change(action: GoodsPageAction): void
  entry: GoodsEntry
  devices: Device[]
  isDark: boolean
  rights: ShownBenefit[]
  promotionResources: PromotionResource[]
  supportDescriptiveAlertLevels: string[]
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
}

/** Scrollable content of the shop screen, where the user chooses a plan or the add-on. */
export function GoodsPageBody({
  page,
  change,
  entry,
  devices,
  isDark,
  rights,
  onSelectedLayout,
  ...resources
}: GoodsPageBodyProps) {
  const {colors} = usePluginTheme()
  const {isDirect, screenName, enterFrom: enter_from} = entry
  const {plan, isNoPlan, addOn, displaySettings} = page
  const hasNoPlanTab = Boolean(displaySettings?.hasNoPlanTab)
  const themeMode = isDark ? 'dark' : 'light'
  const {themeColor} = getGradeLook('vipStrategy', isNoPlan ? NO_PLAN_TAB.value : plan.goods?.grade)
  const gradeTabs = choices(getPlanSpecs(page), plan, 'grade').map(grade => ({
    label: getGradeLook('vipStrategy', String(grade)).levelText,
    value: String(grade),
  }))
  const screenInfo = {screenName, enter_from, themeMode} as const
  const title = isNoPlan ? t('vasGoods:service_new_purchase_page_title_no_plan') : getPageTitle(page)

  const benefits = (
    <RecommendRights
      rights={rights}
      isDark={isDark}
      title={title}
      isNoPlanPage={hasNoPlanTab}
      colors={[colors[themeColor.rightsIconColor], colors[themeColor.rightsIconInsetColor]]}
    />
  )
  const lensNote = devices.some(({isMultiCamera}) => String(isMultiCamera) === 'true') && (
    <AppText size={11} color={isDark ? colors.c113 : colors.c41} style={styles.note}>
      {`* ${t('vasGoods:service_dual_lens_cameras_explain')}`}
    </AppText>
  )
  const banner = <PromotionBanner chargeType="vipStrategy" promotionResources={resources.promotionResources} />

  /** Renders the auto-renewal and camera count options, either of the plan or of the add-on. */
  const renderOptions = (selection: SelectionState, type: 'chose' | 'choseAddOn', isOff: boolean) => {
    const [normal, disabled] =
      type === 'chose'
        ? [
            {color: colors[themeColor.theme], backgroundColor: colors[themeColor.lightBkg]},
            {color: colors[themeColor.disabledTheme], backgroundColor: colors[themeColor.disableBkg]},
          ]
        : [
            {color: colors.c206, backgroundColor: colors.c206_05},
            {color: colors.c203_20, backgroundColor: colors.c203_05},
          ]
    return (
      <OfferOptions
        specs={(type === 'chose' ? getPlanSpecs : getAddOnSpecs)(page)}
        selection={selection}
        onChoose={(spec, value) => change({type, spec, value})}
        isReadOnly={isOff}
        screenInfo={screenInfo}
        style={{normal, disabled}}
      />
    )
  }

  return (
    <>
      {hasNoPlanTab && (
        <AppText role="heading" size={23} color={colors.c40} style={styles.title}>
          {title}
        </AppText>
      )}
      {isDirect && !hasNoPlanTab && (
        <>
          {benefits}
          {banner}
        </>
      )}
      {!isDirect && devices.length > 0 && (
        <SelectedCamerasBar selected={devices} totalChannelNum={page.list?.totalChannelNum} />
      )}
      {(!isDirect || hasNoPlanTab) && banner}
      <GradeChangeTabs
        tabs={hasNoPlanTab ? [NO_PLAN_TAB, ...gradeTabs] : gradeTabs}
        selected={isNoPlan ? NO_PLAN_TAB.value : String(plan.chosen.grade ?? '')}
        onChange={({value}) =>
          change(value === NO_PLAN_TAB.value ? {type: 'choseNoPlan'} : {type: 'chose', spec: 'grade', value})
        }
        style={{
          isSpecialOneTab: true,
          indicatorSelectedColor: colors[isDark ? themeColor.rightsIconColor : themeColor.theme],
          textSelectedColor: isDark ? colors.c113 : colors.c40,
        }}
        extroInfo={{...screenInfo, supportDescriptiveAlertLevels: resources.supportDescriptiveAlertLevels}}
      />
      {hasNoPlanTab && benefits}
      {isNoPlan ? (
        <>
          {addOn.goods && (
            <AddonGoodsCard
              goods={addOn.goods}
              isTicked={isAddOnTicked(page)}
              onTick={isOn => change({type: 'ticked', isOn})}
              screenName={screenName}
              onSelectedLayout={onSelectedLayout}
            />
          )}
          {renderOptions(addOn, 'choseAddOn', !isAddOnTicked(page))}
          {addOn.goods && lensNote}
        </>
      ) : gradeTabs.length > 0 ? (
        <>
          <ServiceTimeGoodsCard
            goodsList={getDurationVariants(plan, getPlanSpecs(page))}
            selected={plan.goods}
            onSelect={({serviceTime: value}) => change({type: 'chose', spec: 'serviceTime', value})}
            extroInfo={{...screenInfo, chargeType: 'vipStrategy'}}
            promotionResources={resources.promotionResources}
            onSelectedLayout={onSelectedLayout}
          />
          {renderOptions(plan, 'chose', false)}
          {lensNote}
        </>
      ) : (
        Boolean(page.list?.offers.length) && <NothingForSale />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: 24, paddingVertical: 12, lineHeight: 32, fontWeight: 'bold', textAlign: 'center'},
  note: {paddingHorizontal: 24, paddingVertical: 8},
})
