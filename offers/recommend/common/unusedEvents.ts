import {isMainland} from '@app/runtime/edition/edition'
import {type ErrorReport, sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {stringifyFailure} from '@app/runtime/errors/stringifyFailure'
import {getApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {track} from '@app/runtime/track'
import {splitEnterFrom} from '@app/services/base/splitEnterFrom'
import {buildInfo} from '../core/buildInfo'

// Analytics events and log entries that no view sends yet.

const sendEvent = (event_id: string, fields: object) =>
  track({event_id, timestamp: Date.now(), ...fields, rn_version: buildInfo.version, rn_name: buildInfo.name})

interface RenderTimes {
  /**
   * Milliseconds until offers from the server (`recommend_load`) and from the cache (`cache_load`) were shown. 0 if
   * they never were.
   */
  recommend_load: number
  cache_load: number
  rnView_load: number
}

/** Reports how long it took until offers from the server and from the cache were shown. */
export function sendServiceListRender({recommend_load, cache_load, rnView_load}: RenderTimes): void {
  const sendRenderTime = (render_pass_name: 'network' | 'cache', time_to_render_millis: number) =>
    track({
      event_id: 'f_view_homeScreen',
      timestamp: Date.now(),
      time_to_render_millis,
      time_to_boot_js_millis: rnView_load,
      time_to_first_contentful_paint: rnView_load,
      module: 'addservice-recommend-rn',
      render_pass_name,
      bundle_version: buildInfo.version,
    })
  if (recommend_load > 0) sendRenderTime('network', recommend_load)
  if (cache_load > 0) sendRenderTime('cache', cache_load)
}

interface ShownServices {
  productId?: string
  deviceCode?: string
  channelId?: string
  /** Live view mode: "0" is standard, "1" is professional. */
  mode?: string
  serviceList: readonly string[]
}

/** Reports which kinds of service are offered for a camera. */
export const sendServicesRender = ({productId, deviceCode, channelId, mode, serviceList}: ShownServices): void =>
  sendEvent('v_stdProVasRecommend', {
    v_product_id: productId,
    device_code: deviceCode,
    channel_id: channelId,
    v_app_mediamodeltype: mode,
    v_service_type_list: serviceList,
    viewType: 'rn',
  })

/** Common fields of view and click events: the service, the screen and the camera. */
interface Place {
  serviceType?: string
  screenName?: string
  sharingDevice?: 'true' | 'false'
  multicamera?: 'true' | 'false' | 'nodevice'
  deviceScreen?: string
}

interface ScreenView extends Place {
  screenStayTime?: number
  enter_from?: string
  serviceStatus?: string
  sdcardStatus?: string
  packageStatus?: string
  displayright?: 'true' | 'false'
  homemodeltype?: string
  mediamodeltype?: string
  serviceTypeList?: readonly string[]
  positionId?: string
}

interface FreePackage extends Pick<Place, 'serviceType' | 'screenName' | 'sharingDevice'> {
  obtainFrom?: number
  num?: number
  strategyTypeList?: readonly string[]
  multicameraList?: readonly string[]
  channelAmount?: number
}

const getPlaceFields = ({
  serviceType = '',
  screenName = '',
  sharingDevice = 'false',
  multicamera = 'nodevice',
  deviceScreen = 'other',
}: Place) => ({
  v_service_type: serviceType,
  v_screen_name: screenName,
  v_is_sharingdevice: sharingDevice,
  v_service_multicamera: multicamera,
  v_device_scene: deviceScreen,
})

export const sendScreenView = ({enter_from = '', ...view}: ScreenView): void =>
  sendEvent('v_screen_view', {
    ...getPlaceFields(view),
    ...splitEnterFrom(enter_from),
    stay_time: view.screenStayTime ?? 0,
    v_screen_name_abtest: 'vPackageGoods_onetab',
    v_service_status: view.serviceStatus ?? '',
    v_sdcard_status: view.sdcardStatus ?? '',
    v_service_package_status: view.packageStatus ?? '',
    v_is_displayright: view.displayright ?? 'false',
    v_app_homemodeltype: view.homemodeltype ?? '',
    v_app_mediamodeltype: view.mediamodeltype ?? '',
    v_service_type_list: view.serviceTypeList ?? [],
    position_id: view.positionId ?? '',
  })

export const sendScreenClick = ({elementID = '', ...place}: Place & {elementID?: string}): void =>
  sendEvent('v_screen_click', {...getPlaceFields(place), v_element_id: elementID})

/** Reports that the user opened a recommendation from the server. */
export const sendAirecStrategyClick = ({
  strategyUid = [],
  deviceId = '',
  productId = '',
}: {
  strategyUid?: readonly string[]
  deviceId?: string
  productId?: string
}): void =>
  sendEvent('v_airec_strategy_click', {v_strategy_uid: strategyUid.join(','), device_code: deviceId, pid: productId})

export const sendGetfreepackage = ({serviceType = '', screenName = '', ...plans}: FreePackage): void =>
  sendEvent('v_service_getfreepackage', {
    v_service_type: serviceType,
    v_screen_name: screenName,
    v_getfreepackage_form: plans.obtainFrom ?? 0,
    v_goods_num: plans.num ?? 1,
    v_getfreepackageservice_type: plans.strategyTypeList ?? [],
    v_is_sharingdevice: plans.sharingDevice ?? 'false',
    v_service_multicamera_list: plans.multicameraList ?? [],
    v_channel_amount: plans.channelAmount ?? 1,
  })

/** Writes a failed request to the error log, with the network type if the host provides it. */
export async function sendNetWorkErrorLog(report: ErrorReport & {error_message: object}): Promise<void> {
  const info = await getApplicationInfo(isMainland()).catch(() => undefined)
  await sendErrorLog({...report, error_message: stringifyFailure({...report.error_message, type: info?.networkType})})
}
