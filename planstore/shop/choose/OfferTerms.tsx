import {choices, type Selection} from '../../core/goods/selection'
import type {Spec, SpecName, SpecValue} from '../../core/goods/specs'
import {AutoRenewSwitch} from './AutoRenewSwitch'
import type {PageInfo} from './about'
import {CamerasAdderSubtractor, type CamerasAdderSubtractorProps} from './CamerasAdderSubtractor'

interface OfferTermsProps extends Pick<CamerasAdderSubtractorProps, 'style'> {
  specs: Spec[]
  selection: Selection
  onChoose(spec: SpecName, value: SpecValue): void
  /** Whether the controls are visible but can't be changed. */
  isOff?: boolean
  about: PageInfo
}

/** Controls for an offer's auto-renewal and number of cameras. */
export function OfferTerms({specs, selection, onChoose, isOff = false, about, style}: OfferTermsProps) {
  const {renewFlag, allowDeviceNumber} = selection.chosen
  return (
    <>
      <AutoRenewSwitch
        isRenew={renewFlag === 'renew'}
        disabled={choices(specs, selection, 'renewFlag').length === 1}
        disabledChange={isOff}
        onChange={value => onChoose('renewFlag', value)}
        themeMode={about.themeMode}
      />
      <CamerasAdderSubtractor
        camerasList={choices(specs, selection, 'allowDeviceNumber').map(Number)}
        selected={Number(allowDeviceNumber) || undefined}
        disabledChange={isOff}
        onSelect={value => onChoose('allowDeviceNumber', value)}
        extroInfo={about}
        style={style}
      />
    </>
  )
}
