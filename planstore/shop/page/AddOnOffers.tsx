import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {Device} from '../../core/types'
import type {GoodsScreenInfo} from '../choose/goodsScreenInfo'
import {LensNote} from '../choose/LensNote'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {OfferOptions} from '../choose/OfferOptions'
import {AddonGoodsCard} from './AddonGoodsCard'
import {addOnSpecs, type GoodsPageAction, type GoodsPageState, isAddOnTicked} from './goodsPageReducer'

interface AddOnOffersProps {
  page: GoodsPageState
  change(action: GoodsPageAction): void
  devices: Device[]
  screenInfo: GoodsScreenInfo
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
}

/** The add-on, which is for sale while "No Plan" is selected, with its auto-renewal and number of cameras. */
export function AddOnOffers({page, change, devices, screenInfo, onSelectedLayout}: AddOnOffersProps) {
  const {colors} = usePluginTheme()
  const {addOn} = page
  const isTicked = isAddOnTicked(page)
  return (
    <>
      {addOn.goods && (
        <AddonGoodsCard
          goods={addOn.goods}
          isTicked={isTicked}
          onTick={isOn => change({type: 'ticked', isOn})}
          screenName={screenInfo.screenName}
          onSelectedLayout={onSelectedLayout}
        />
      )}
      <OfferOptions
        specs={addOnSpecs}
        selection={addOn}
        onChoose={(spec, value) => change({type: 'choseAddOn', spec, value})}
        isReadOnly={!isTicked}
        screenInfo={screenInfo}
        style={{
          normal: {color: colors.c206, backgroundColor: colors.c206_05},
          disabled: {color: colors.c203_20, backgroundColor: colors.c203_05},
        }}
      />
      {addOn.goods && <LensNote devices={devices} isDark={screenInfo.themeMode === 'dark'} />}
    </>
  )
}
