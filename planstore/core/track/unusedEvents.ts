import {reportError} from '@app/runtime/errors/reportError'
import NetInfo from '@react-native-community/netinfo'
import {protectModuleConfig} from '../settings/config'
import type {Amount, DeviceRef, Id} from '../types'
import {toTrueOrFalse} from './flags'
import {pluginFields, sendEvent} from './sendEvent'

type Fields = Record<string, unknown>

interface Coupon extends Partial<DeviceRef> {
  serviceType?: string
  screenName?: string
  /** ID of one coupon, or an array of IDs. */
  couponId?: unknown
  couponName?: unknown
  couponForm?: number
  couponAmount?: Amount
  goodId?: Id
  sharingDevice?: unknown
  /** Whether the camera has several lenses. */
  multicamera?: unknown
  v_channel_amount?: number
  isUnPluggableCardDevice?: unknown
  device_category?: string
  device_section?: string
  device_model?: string
  device_sd_status?: string
}

/** Durations are in milliseconds. */
interface LanguageLoad {
  downLoadTime?: number
  readFileTime?: number
  reloadTime?: number
  cacheTime?: number
  completeTime?: number
  type?: string
  errorMessage?: string
}

const send = (event_id: string, fields: Fields = {}) =>
  sendEvent({...fields, event_id, timestamp: Date.now(), ...pluginFields})

const buildCouponFields = ({
  couponForm = 0,
  sharingDevice = false,
  deviceId = '',
  channelId = '0',
  productId = '',
  device_category = '',
  device_section = '',
  device_model = '',
  device_sd_status = '',
  ...coupon
}: Coupon) => ({
  v_service_type: coupon.serviceType,
  v_coupon_id: coupon.couponId,
  v_coupon_name: coupon.couponName,
  v_screen_name: coupon.screenName,
  v_coupon_form: couponForm,
  v_is_sharingdevice: toTrueOrFalse(sharingDevice),
  v_service_multicamera: deviceId ? toTrueOrFalse(coupon.multicamera) : 'nodevice',
  v_4gdevice_type: coupon.isUnPluggableCardDevice,
  v_product_id: productId,
  device_code: deviceId,
  channel_id: channelId,
  device_category,
  device_section,
  device_model,
  device_sd_status,
})

/** Formats the ID of one coupon, or an array of IDs, as a JSON array. Undefined for any other value. */
function formatCouponIds(couponId: unknown): string | undefined {
  if (typeof couponId === 'string' || typeof couponId === 'number') return JSON.stringify([couponId])
  return Array.isArray(couponId) ? JSON.stringify(couponId) : undefined
}

/** Builds the fields for coupons that are shown or closed, which can be several at once. */
const buildShownCouponFields = ({couponId = [], couponName = [], couponAmount = 0, ...coupon}: Coupon) => ({
  ...buildCouponFields({...coupon, couponName}),
  v_coupon_id: formatCouponIds(couponId),
  v_coupon_amount: couponAmount,
})

/** Analytics events that no screen sends yet. */
export const unusedEvents = {
  sendCouponClick: (coupon: Coupon) =>
    send('v_coupon_use', {
      ...buildCouponFields(coupon),
      v_good_id: coupon.goodId,
      v_channel_amount: coupon.v_channel_amount,
    }),
  sendCouponShow: (coupon: Coupon) =>
    send('v_coupon_show', {...buildShownCouponFields(coupon), v_channel_amount: coupon.v_channel_amount}),
  sendCouponClose: (coupon: Coupon) => send('v_coupon_close', buildShownCouponFields(coupon)),

  sendFreeStrategyExposure: (fields: Fields) => send('v_free_strategy_exposure', fields),
  sendGetFreePackage: (fields?: Fields) => send('v_service_getfreepackage', fields),
  /** The caller passes the `event_id`. */
  sendTargeteddiscounts: (fields: Fields) => sendEvent({timestamp: Date.now(), ...fields, ...pluginFields}),

  /** Reports how the translations for the user's language were loaded, and over which type of network. */
  async sendLanguageLoad({errorMessage = '', ...load}: LanguageLoad): Promise<void> {
    const network = await NetInfo.fetch().catch(reportError)
    const cellularGeneration = network?.type === 'cellular' ? network.details?.cellularGeneration : undefined
    sendEvent({
      event_id: 'v_language_Load',
      timestamp: Date.now(),
      v_language_use: protectModuleConfig.lang,
      v_load_type: load.type,
      v_downLoad_time: load.downLoadTime,
      v_readFile_time: load.readFileTime,
      v_reload_time: load.reloadTime,
      v_cache_time: load.cacheTime,
      v_complete_time: load.completeTime,
      v_language_fail_reason: errorMessage,
      v_net_type: cellularGeneration ?? network?.type,
    })
  },

  /** Logs the parameters with which an upgrade for a shared camera was opened, and those passed on to its screen. */
  checkDeviceshareUpgrade(transferParams: Fields = {}, originalParams: Fields = {}): void {
    const type = 'deviceshare_upgrade'
    if (transferParams.enter_from !== type) return
    reportError({
      type,
      routestTransFerParams: JSON.stringify(transferParams),
      routesOrignalParams: JSON.stringify(originalParams),
    })
  },
}
