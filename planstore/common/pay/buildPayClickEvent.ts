import type {Goods} from '../../core/goods/types'
import {protectModuleConfig} from '../../core/settings/config'
import type {ScreenFields} from '../../core/track/createPlanTracking'
import {getCameraFields} from '../../core/track/getCameraFields'
import type {DeviceRef} from '../../core/types'

interface PayClick {
  goods: Goods
  payType: string
  amount: unknown
  /** The cameras of the plan. */
  devices: readonly Partial<DeviceRef>[]
  /** The camera that the user came from. */
  device: Partial<DeviceRef>
  screen: string
  markType?: string
  /** Additional fields, which override the others. */
  more?: ScreenFields
}

/** Builds the analytics event for a tap on a payment method, on the upgrade and promotion screens. */
export const buildPayClickEvent = ({
  goods,
  payType,
  amount,
  devices,
  device,
  screen,
  markType,
  more,
}: PayClick): ScreenFields => ({
  v_device_model_list: devices.map(({deviceId}) => deviceId),
  v_goods_num: 1,
  v_is_renew: goods.renewFlag === 'renew',
  v_package_name: goods.goodsId,
  v_pay_type: payType,
  v_screen_name: screen,
  v_service_level: goods.grade,
  v_package_level: goods.grade,
  v_service_type: 'VIP',
  v_currency: goods.curSymbol,
  v_package_channel: goods.allowDeviceNumber,
  v_package_duration: String(goods.serviceTime),
  v_pay_amount: Number(amount),
  ...getCameraFields(device),
  deviceInfo: device,
  v_mark_type: markType ?? 'None',
  v_loading_page_id: protectModuleConfig.v_loading_page_id,
  ...more,
})
