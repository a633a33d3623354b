import type {InspectTime} from '../models/inspectConfig'
import {method, Post} from '../request'
import type {ChargeType, DeviceRef, Id} from '../types'
import {appleNumber, appleText, methodWith, renewingAccount} from './appStoreFields'

type OfDevice = Partial<DeviceRef>
type Card = {id: Id}
const quiet =
  (name: string) =>
  (fields?: object): Promise<unknown> =>
    Post(`/${name}`, fields, {quiet: true})

/** Methods of the server that no screen asks yet. */
export const unaskedMethods = {
  // Cameras and the user
  getDeviceCloudModeIntroducePop: quiet('vas.protect.DeviceCloudModeIntroducePop'),
  DeviceRightsUpdateCheck: method<OfDevice, unknown>('vas.protect.DeviceRightsUpdateCheck'),
  CustomUpgradeStrategyRights: quiet('vas.protect.CustomUpgradeStrategyRights'),
  fetchStatisticsByWeek: method<OfDevice, unknown>('vas.protect.QueryRecordStatisticsByWeek'),
  fetchAIRecordStatistics: method<OfDevice, unknown>('vas.protect.QueryAIRecordStatisticsDetailByWeek'),
  GetDeviceDetectionItem: method<OfDevice, unknown>('vas.inspection.GetDeviceDetectionItem'),
  fetchSetDevInspectTime: method<{deviceList: OfDevice[]; inspectTimeSwicth: InspectTime[]}, unknown>(
    'vas.inspection.SetDevInspectTime',
  ),
  fetchPieData: method<OfDevice, unknown>('vas.inspection.DeviceReportOverview'),
  fetchBarData: method<OfDevice, unknown>('vas.inspection.DevUnnormalCountDaily'),
  fetchWorkingData: method<OfDevice, unknown>('vas.inspection.InspectionWorkingData'),
  fetchjurisdictionswitch: method<OfDevice, unknown>('vas.protect.VasSwitchGet'),
  BindDeviceInfosGet: method('strategy.storage.BindDeviceInfosGet'),
  CloseGuide: method('vas.protect.CloseGuide'),
  requestStrategies: method('vas.protect.UserStrategyList'),
  requestCanBindDevices: method<{id: Id; isSupportShare: boolean}, unknown>('vas.protect.DeviceListNeutral'),
  getUserExperienceSwitch: method('user.push.GetUserExperienceSwitch'),
  GetCountryList: method<{enableMultiLanguage: true}, unknown>('user.account.GetCountryList'),
  GetServerConfig: method('charge.info.GetServerConfig'),

  // Offers and orders
  getCountryRightsOld: methodWith('goods.info.GetCountryRights', appleNumber),
  getCheapGoodsOld: methodWith('goods.info.GetCheapGoods', appleNumber),
  GetGoodList: methodWith<{goodsType: ChargeType}, unknown>('vas.goodsInfo.GetConsumerGoods', appleText),
  CreatePayment: method('strategy.order.CreatePayment'),
  getStrategyInfoByOrderNo: method<{orderNo: string}, unknown>('vas.aiInsight.GetStrategyInfoByOrderNo'),
  getOrderList: method('strategy.order.GetOrderList'),
  GetRecallDiscountResultNewPop: method('vas.activity.GetRecallDiscountResultNewPop'),

  // Saved cards; `payType` is "Card"
  addCard: method<{paymentMethodId: string; payType: string}, unknown>('strategy.pay.SavePayWay'),
  getCards: method<{payType: string}, unknown>('strategy.pay.GetPayWayList'),
  getCardInfo: method<Card, unknown>('strategy.pay.GetPayWayById'),
  updateCard: method<Card, unknown>('strategy.pay.UpdatePayWayInfo'),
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
  getSaveCS: method<{payType: string; orderNo: string}, unknown>('strategy.order.CreatePreSave'),

  // Codes that prove who asks
  GetValidCode: method('common.validcode.GetValidCode'),
  GetGeeTestValidCode: method('common.validcode.GetGeeTestValidCode'),
  CheckGeeTestValidCode: method('common.validcode.CheckGeeTestValidCode'),
  CheckGeeTest4: method('common.validcode.CheckGeeTest4'),
  GetImageValidCode: method('common.validcode.GetImageValidCode'),
  CheckImageValidCode: method('common.validcode.CheckImageValidCode'),
  CheckPhoneValidCode: method('vas.msgpushdispatch.CheckPhoneValidCode'),

  // Free plans and agents of other services
  getFreeStrategyDetail: methodWith<OfDevice, unknown>('vas.protect.FreeStrategyDetailNeutral', renewingAccount),
  activateCloudStorageStrategyVIP: method('vas.intelligent.ObtainFreeStrategy'),
  activateAiInsightStrategyForMainland: method('vas.aiInsight.ObtainFreeStrategy'),
  activateAiInsightStrategyForOversea: method('vas.aiInsight.ObtainOnlyFreeStrategy'),
  GetUserDeviceAgentConfigForCloudStorage: method('agent.device.GetUserDeviceAgentConfig'),
  GetUserDeviceAgentConfigForAiInsight: method('vas.aiInsight.GetDeviceStrategyInfo'),
}
