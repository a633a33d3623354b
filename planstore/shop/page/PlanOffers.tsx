import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getDurationVariants} from '../../core/goods/selection'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {PromotionResource} from '../../core/models/app'
import type {Device} from '../../core/types'
import type {GoodsScreenInfo} from '../choose/goodsScreenInfo'
import {LensNote} from '../choose/LensNote'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {OfferOptions} from '../choose/OfferOptions'
import {ServiceTimeGoodsCard} from '../choose/ServiceTimeGoodsCard'
import {type GoodsPageAction, type GoodsPageState, getPlanSpecs} from './goodsPageReducer'
import {NothingForSale} from './NothingForSale'

interface PlanOffersProps {
  page: GoodsPageState
  change(action: GoodsPageAction): void
  devices: Device[]
  screenInfo: GoodsScreenInfo
  promotionResources: PromotionResource[]
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
}

/** Plans of the selected grade, with their duration, auto-renewal and number of cameras. */
export function PlanOffers({page, change, devices, screenInfo, promotionResources, onSelectedLayout}: PlanOffersProps) {
  const {colors} = usePluginTheme()
  const {plan, list} = page
  const specs = getPlanSpecs(page)
  const {themeColor} = getGradeLook('vipStrategy', plan.goods?.grade)

  if (!plan.offers.length) {
    const areAllFilteredOut = Boolean(list?.offers.length)
    return areAllFilteredOut ? <NothingForSale /> : null
  }
  return (
    <>
      <ServiceTimeGoodsCard
        goodsList={getDurationVariants(plan, specs)}
        selected={plan.goods}
        onSelect={({serviceTime}) => change({type: 'chose', spec: 'serviceTime', value: serviceTime})}
        extroInfo={{...screenInfo, chargeType: 'vipStrategy'}}
        promotionResources={promotionResources}
        onSelectedLayout={onSelectedLayout}
      />
      <OfferOptions
        specs={specs}
        selection={plan}
        onChoose={(spec, value) => change({type: 'chose', spec, value})}
        screenInfo={screenInfo}
        style={{
          normal: {color: colors[themeColor.theme], backgroundColor: colors[themeColor.lightBkg]},
          disabled: {color: colors[themeColor.disabledTheme], backgroundColor: colors[themeColor.disableBkg]},
        }}
      />
      <LensNote devices={devices} isDark={screenInfo.themeMode === 'dark'} />
    </>
  )
}
