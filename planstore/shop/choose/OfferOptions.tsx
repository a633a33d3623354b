import {choices, type SelectionState} from '../../core/goods/selection'
import type {Spec, SpecName, SpecValue} from '../../core/goods/specs'
import {AutoRenewSwitch} from './AutoRenewSwitch'
import {CamerasAdderSubtractor, type CamerasAdderSubtractorProps} from './CamerasAdderSubtractor'
import type {GoodsScreenInfo} from './goodsScreenInfo'

interface OfferOptionsProps extends Pick<CamerasAdderSubtractorProps, 'style'> {
  specs: Spec[]
  selection: SelectionState
  onChoose(spec: SpecName, value: SpecValue): void
  /** Whether the controls are visible but can't be changed. */
  isReadOnly?: boolean
  screenInfo: GoodsScreenInfo
}

/** Controls for an offer's auto-renewal and number of cameras. */
export function OfferOptions({specs, selection, onChoose, isReadOnly = false, screenInfo, style}: OfferOptionsProps) {
  const {goods} = selection
  const isRenewalFixed = choices(specs, selection, 'renewFlag').length === 1
  return (
    <>
      <AutoRenewSwitch
        isRenew={goods?.renewFlag === 'renew'}
        disabled={isRenewalFixed}
        disabledChange={isReadOnly}
        onChange={value => onChoose('renewFlag', value)}
        themeMode={screenInfo.themeMode}
      />
      <CamerasAdderSubtractor
        camerasList={choices(specs, selection, 'allowDeviceNumber').map(Number)}
        selected={goods?.allowDeviceNumber || undefined}
        disabledChange={isReadOnly}
        onSelect={value => onChoose('allowDeviceNumber', value)}
        extroInfo={screenInfo}
        style={style}
      />
    </>
  )
}
