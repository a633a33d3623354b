import {getValidKeys} from '../../common/device/properties'
import {ShowType} from '../../common/device/showType'
import {getMiddleStep} from '../../common/device/sliderScale'
import type {Capability, Properties} from '../../core/types'
import {SelectEnumerationModal} from '../value/SelectEnumerationModal'
import {SelectSlideModal} from '../value/SelectSlideModal'
import type {ActionChange} from './chosenActions'

export interface ActionValueRequest {
  action: Capability
  channelId: string | undefined
  /** Properties chosen for the device or channel that the action belongs to. */
  properties: Properties
}

interface ActionValueModalProps extends ActionValueRequest {
  visible: boolean
  onChange(change: ActionChange): void
  onClose(): void
}

/** Modal for setting the value of an action with a list, a wheel or a slider. */
export function ActionValueModal({action, channelId, properties, visible, onChange, onClose}: ActionValueModalProps) {
  const {key, title, showType, range, step, multiple, unit, values} = action
  const isChosen = getValidKeys(properties).includes(key)
  const value = isChosen ? properties[key] : getDefaultValue(action)

  function confirm(newValue: string | number) {
    onChange({type: 'set', values: {[key]: newValue}, channelId})
    onClose()
  }

  const common = {visible, title, onConfirm: confirm, onClose}
  if (showType === ShowType.Slider) {
    return (
      <SelectSlideModal {...common} value={Number(value)} range={range} step={step} multiple={multiple} unit={unit} />
    )
  }
  return <SelectEnumerationModal {...common} showType={showType} value={value} list={values} />
}

function getDefaultValue({showType, range, step}: Capability): string | number {
  if (showType === ShowType.Slider) return getMiddleStep(range, step)
  return showType === ShowType.Wheel ? 0 : ''
}
