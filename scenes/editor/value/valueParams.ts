import type {Range} from '../../common/ranges'
import type {SliderRule} from '../../common/sliderScale'
import type {SceneNavigation} from '../../core/openScreen'
import type {DeviceCondition, DeviceRecord, Properties, SmartType} from '../../core/types'

/** What the screens that complete a trigger with its value are opened with; each takes what it needs. */
export interface ValueScreenProps<More extends object = object> {
  navigation: SceneNavigation
  route: {
    params: {
      smartType?: SmartType
      /** The device, and which of its channels the trigger belongs to. */
      deviceInfo: DeviceRecord
      from?: string
      properties?: Properties
      /** The trigger's key. */
      msgType: string
      showType?: number
      entityType?: DeviceCondition['entityType']
    } & More
  }
}

export interface ScaleParams {
  list: Range
  range?: Range
  unit?: string
  step?: number
  multiple?: number
  rule?: SliderRule
}
