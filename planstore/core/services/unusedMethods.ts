import type {InspectTime} from '../models/inspectConfig'
import {parseRecords} from '../records/fields'
import {parsePlan} from '../records/parsePlan'
import {method, Post, PostGoods} from '../request'
import type {ChargeType, DeviceRef, Id} from '../types'
import {getAppleRenewalFields, getNumericAppleFlag, getStringAppleFlag} from './appStoreFields'
import {methodWith} from './methodWith'
import type {RenewInfo} from './orders'

type DeviceQuery = Partial<DeviceRef>
type Card = {id: Id}
type Holder = 'email' | 'fullName' | 'line1' | 'line2' | 'city' | 'country' | 'postalCode' | 'state'
type ChangedCard = Card & Partial<Record<'payWay' | 'expYear' | 'expMonth' | Holder, string>>

/** Creates a function that calls a server method without telling the user if it fails. */
const quietMethod =
  (name: string) =>
  (fields?: object): Promise<unknown> =>
    Post(`/${name}`, fields, {quiet: true})

/** Creates a function that calls a method for saved payment methods. `payType` defaults to "Card". */
const cardMethod =
  <Body extends object>(name: string) =>
  (fields?: Body & {payType?: string}): Promise<unknown> =>
    Post(`/${name}`, {...fields, payType: fields?.payType ?? 'Card'})

const fetchRawCheapGoods = methodWith<object, {cheapList?: unknown}>('goods.info.GetCheapGoods', getNumericAppleFlag)
/** Fetches the cheapest offers. An offer without a daily price gets its regular price instead. */
async function getCheapGoodsOld(fields?: object) {
  const answer = await fetchRawCheapGoods(fields)
  const cheapList = parseRecords(answer.cheapList).map(goods => ({
    ...goods,
    dailySalePrice: goods.dailySalePrice ?? goods.salePrice,
  }))
  return {...answer, cheapList}
}

const fetchRawStrategies = method<
  object,
  {success?: unknown; items?: unknown; popRemind?: boolean; deviceInfo?: unknown}
>('vas.protect.UserStrategyList')
/** Fetches all plans of the user in one request, with their titles and periods for display. */
async function requestStrategies(fields?: object) {
  const {success, items, popRemind, deviceInfo} = await fetchRawStrategies(fields)
  if (!Array.isArray(items)) throw new Error('The response has no plan list')
  const strategies = parseRecords(items).map(raw => {
    const plan = parsePlan(raw)
    const {id, strategyName, startTime, endTime = ''} = plan
    return {...plan, title: strategyName, validDesc: startTime ? `${startTime} - ${endTime}` : '', strategyId: id}
  })
  return {success, data: {strategies, needCheckRenew: popRemind, deviceInfo}}
}

/** Server methods that no screen uses yet. */
export const unusedMethods = {
  // Cameras and the user
  getDeviceCloudModeIntroducePop: quietMethod('vas.protect.DeviceCloudModeIntroducePop'),
  DeviceRightsUpdateCheck: method<DeviceQuery, unknown>('vas.protect.DeviceRightsUpdateCheck'),
  CustomUpgradeStrategyRights: quietMethod('vas.protect.CustomUpgradeStrategyRights'),
  fetchStatisticsByWeek: method<DeviceQuery, unknown>('vas.protect.QueryRecordStatisticsByWeek'),
  fetchAIRecordStatistics: method<DeviceQuery, unknown>('vas.protect.QueryAIRecordStatisticsDetailByWeek'),
  GetDeviceDetectionItem: method<DeviceQuery, unknown>('vas.inspection.GetDeviceDetectionItem'),
  fetchSetDevInspectTime: method<{deviceList: DeviceQuery[]; inspectTimeSwicth: InspectTime[]}, unknown>(
    'vas.inspection.SetDevInspectTime',
  ),
  fetchPieData: method<DeviceQuery, unknown>('vas.inspection.DeviceReportOverview'),
  fetchBarData: method<DeviceQuery, unknown>('vas.inspection.DevUnnormalCountDaily'),
  fetchWorkingData: method<DeviceQuery, unknown>('vas.inspection.InspectionWorkingData'),
  fetchjurisdictionswitch: method<DeviceQuery, unknown>('vas.protect.VasSwitchGet'),
  // The mainland edition's versions of methods in `services/device.ts`
  CloudStorageModeGet: method<DeviceQuery, {currentModeType?: unknown}>('vas.intelligent.CloudStorageModeGet'),
  CloudStorageModeSet: method<{deviceList: DeviceQuery[]; modeType: string}, unknown>(
    'vas.intelligent.CloudStorageModeSet',
  ),
  BindDeviceInfosGet: method('strategy.storage.BindDeviceInfosGet'),
  CloseGuide: method('vas.protect.CloseGuide'),
  requestStrategies,
  getUserExperienceSwitch: method('user.push.GetUserExperienceSwitch'),
  GetCountryList: method<{enableMultiLanguage: true}, unknown>('user.account.GetCountryList'),
  GetServerConfig: method('charge.info.GetServerConfig'),

  // Offers and orders
  getCountryRightsOld: methodWith('goods.info.GetCountryRights', getNumericAppleFlag),
  getCheapGoodsOld,
  GetGoodList: methodWith<{goodsType: ChargeType}, unknown>('vas.goodsInfo.GetConsumerGoods', getStringAppleFlag),
  CreatePayment: method('strategy.order.CreatePayment'),
  getStrategyInfoByOrderNo: method<{orderNo: string}, unknown>('vas.aiInsight.GetStrategyInfoByOrderNo'),
  getOrderList: method('strategy.order.GetOrderList'),
  orderDowngradeKV: method<{orderNo: string; goodsId: Id}, unknown>('vas.order.OrderDowngrade', PostGoods),
  getRenewInfoForKolvetra: method<{strategyId: Id; goodsType: ChargeType}, RenewInfo>(
    'vas.order.GetPayInfoByStrategyId',
  ),
  GetRecallDiscountResultNewPop: method('vas.activity.GetRecallDiscountResultNewPop'),

  // Saved cards
  addCard: cardMethod<{paymentMethodId: string}>('strategy.pay.SavePayWay'),
  getCards: cardMethod('strategy.pay.GetPayWayList'),
  getCardInfo: method<Card, unknown>('strategy.pay.GetPayWayById'),
  updateCard: method<ChangedCard, unknown>('strategy.pay.UpdatePayWayInfo'),
  deleteCard: method<Card, unknown>('strategy.pay.DeletePayWayById'),
  changeSubscribeCard: method<{orderNo: string; paymentMethodId: string}, unknown>('strategy.order.UpdatePayWay'),
  checkChangeAllSubscribe: method<{orderNo: string}, unknown>('strategy.order.HasOtherRenewOrder'),
  changeAllSubscribe: method<{orderNo: string; paymentMethodId: string}, unknown>(
    'strategy.order.UpdateAllCardRenewPayWay',
  ),
  isNeedBilling: method<{countryCode: string}, unknown>('strategy.pay.GetIsPayAddress'),
  getPayCS: method<{orderNo: string; payAppId: Id; paymentMethodId: string}, unknown>(
    'strategy.order.CreatePrePayment',
  ),
  getSaveCS: cardMethod<{orderNo: string}>('strategy.order.CreatePreSave'),

  // Verification codes
  GetValidCode: method('common.validcode.GetValidCode'),
  GetGeeTestValidCode: method('common.validcode.GetGeeTestValidCode'),
  CheckGeeTestValidCode: method('common.validcode.CheckGeeTestValidCode'),
  CheckGeeTest4: method('common.validcode.CheckGeeTest4'),
  GetImageValidCode: method('common.validcode.GetImageValidCode'),
  CheckImageValidCode: method('common.validcode.CheckImageValidCode'),
  CheckPhoneValidCode: method('vas.msgpushdispatch.CheckPhoneValidCode'),

  // Free plans and agents
  getFreeStrategyDetail: methodWith<DeviceQuery, unknown>(
    'vas.protect.FreeStrategyDetailNeutral',
    getAppleRenewalFields,
  ),
  activateCloudStorageStrategyVIP: method('vas.intelligent.ObtainFreeStrategy'),
  activateAiInsightStrategyForMainland: method('vas.aiInsight.ObtainFreeStrategy'),
  activateAiInsightStrategyForOversea: method('vas.aiInsight.ObtainOnlyFreeStrategy'),
  GetUserDeviceAgentConfigForCloudStorage: method('agent.device.GetUserDeviceAgentConfig'),
  GetUserDeviceAgentConfigForAiInsight: method('vas.aiInsight.GetDeviceStrategyInfo'),
}
