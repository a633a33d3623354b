import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {choices, getDurationVariants, type SelectionState} from '../../core/goods/selection'
import type {Spec, SpecName, SpecValue} from '../../core/goods/specs'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {PromotionResource} from '../../core/models/app'
import type {Device} from '../../core/types'
import type {GoodsScreenInfo} from './goodsScreenInfo'
import {LensNote} from './LensNote'
import type {MeasuredCardProps} from './MeasuredCard'
import {OfferOptions} from './OfferOptions'
import {ServiceTimeGoodsCard} from './ServiceTimeGoodsCard'

/** Returns a tab for each grade that is on sale. */
export const getGradeTabs = (specs: Spec[], selection: SelectionState) =>
  choices(specs, selection, 'grade').map(grade => ({
    label: getGradeLook('vipStrategy', String(grade)).levelText,
    value: String(grade),
  }))

interface GradeOffersProps {
  specs: Spec[]
  selection: SelectionState
  onChoose(spec: SpecName, value: SpecValue): void
  devices: readonly Device[]
  screenInfo: GoodsScreenInfo
  promotionResources?: PromotionResource[]
  onSelectedLayout?: MeasuredCardProps['onSelectedLayout']
}

/** Offers of the selected grade, with their duration, auto-renewal and number of cameras. Empty if none is selected. */
export function GradeOffers({
  specs,
  selection,
  onChoose,
  devices,
  screenInfo,
  promotionResources,
  onSelectedLayout,
}: GradeOffersProps) {
  const {colors} = usePluginTheme()
  const {goods} = selection
  if (!goods) return null
  const {theme, lightBkg, disabledTheme, disableBkg} = getGradeLook('vipStrategy', goods.grade).themeColor
  return (
    <>
      <ServiceTimeGoodsCard
        goodsList={getDurationVariants(selection, specs)}
        selected={goods}
        onSelect={({serviceTime}) => onChoose('serviceTime', serviceTime)}
        extroInfo={{...screenInfo, chargeType: 'vipStrategy'}}
        promotionResources={promotionResources}
        onSelectedLayout={onSelectedLayout}
      />
      <OfferOptions
        specs={specs}
        selection={selection}
        onChoose={onChoose}
        screenInfo={screenInfo}
        style={{
          normal: {color: colors[theme], backgroundColor: colors[lightBkg]},
          disabled: {color: colors[disabledTheme], backgroundColor: colors[disableBkg]},
        }}
      />
      <LensNote devices={devices} isDark={screenInfo.themeMode === 'dark'} />
    </>
  )
}
