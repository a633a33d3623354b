import {plugins} from '../../../tools/plugins.mjs'
import {getOffSwitchSelector} from './findVisible'
import {testLostResponses} from './testLostResponses'
import type {LaunchArgs} from './types'

const {moduleKey} = plugins.planstore
const getCameraParams = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera'})
const route = (routeName: string, more: object): LaunchArgs => [moduleKey, 'vipStrategyIndex', {routeName, ...more}]

testLostResponses([
  {
    name: 'a benefit of a plan switched off',
    method: 'vas.protect.VasSwitchSet',
    page: [moduleKey, 'vipStrategySetting', getCameraParams('d1')],
    press: ['Smart Alert Filter'],
    shows: getOffSwitchSelector('Smart Alert Filter'),
  },
  {
    name: 'health reports switched off',
    method: 'vas.inspection.SetDevSwitch',
    page: [moduleKey, 'vipStrategySetting', getCameraParams('d1')],
    press: ['Health Report Notifications'],
    shows: getOffSwitchSelector('Health Report Notifications'),
  },
  {
    name: 'what a camera detects',
    method: 'vas.protect.VasSwitchSet',
    page: route('vipStrategyAIDetection', getCameraParams('d1')),
    press: ['role=checkbox[name="Pet"]'],
    shows: 'role=checkbox[name="Pet"][checked=false]',
  },
  {
    name: 'the recording mode',
    method: 'vas.protect.CloudStorageModeSet',
    page: route('cloudStorageModeSetting', {deviceList: [getCameraParams('c33')]}),
    press: ['Continuous Recording', 'OK'],
    shows: 'role=radio[name=/Continuous/][checked=true]',
  },
  {
    name: 'the cameras of a plan',
    method: 'vas.protect.StrategyBindDevice',
    page: [moduleKey, 'vipStrategyStrategyDetail', {strategyId: 524}],
    press: ['Manage Cameras', 'Camera 17', 'Camera 3', 'id=vipStrategySelectDevice_ok_5378e5'],
    again: ['id=vipStrategySelectDevice_ok_5378e5'],
    shows: 'role=tab[name="In Use"]',
  },
  {
    name: 'a renewal ended',
    method: 'strategy.pay.UnSign',
    page: [moduleKey, 'vipStrategyStrategyDetail', {strategyId: 501}],
    press: ['id=StrategyDetail_cancelRenew_9a68e8', 'id=CancelRenew_ok_953b73'],
    again: ['id=StrategyDetail_cancelRenew_9a68e8', 'id=CancelRenew_ok_953b73'],
    shows: 'text=/Auto-renewal is cancelled/',
    gone: 'id=StrategyDetail_cancelRenew_9a68e8',
  },
  {
    name: 'a cheaper plan',
    method: 'strategy.order.OrderDowngrade',
    page: route('vipStrategyGoodsModify', {
      strategyId: 541,
      orderNo: '9041',
      deviceList: [getCameraParams('c21'), getCameraParams('c22')],
    }),
    press: ['Basic', 'Submit', 'Agree and Continue'],
    again: ['Submit'],
    shows: 'Modified Successfully',
  },
  {
    name: 'better benefits',
    method: 'charge.info.RightsUpgrade',
    page: [moduleKey, 'vipStrategyServiceDetail', getCameraParams('d1')],
    press: ['Free upgrade'],
    again: ['Free upgrade'],
    gone: 'Free upgrade',
  },
  {
    name: 'the permission to read encrypted recordings',
    method: 'charge.info.EncryptPermissonSet',
    page: [moduleKey, 'vipStrategyServiceDetail', getCameraParams('c14')],
    press: [
      'Skip',
      'id=vipStrategyServiceDetail_cloudEncodeTips_ce1396',
      'id=vipStrategyServiceDetail_confirmEncodeModel_7f75ee',
    ],
    again: [
      'id=vipStrategyServiceDetail_cloudEncodeTips_ce1396',
      'id=vipStrategyServiceDetail_confirmEncodeModel_7f75ee',
    ],
    gone: 'id=vipStrategyServiceDetail_cloudEncodeTips_ce1396',
  },
  {
    name: "a network operator's plan",
    method: 'vas.protect.ObtainIspStrategy',
    edition: 'oem',
    page: [moduleKey, 'vipStrategyServiceDetail', getCameraParams('c17')],
    press: ['Skip', 'Activate', 'id=vipStrategyServiceDetail_ispDev_activate_7a7ca9'],
    again: ['Activate', 'id=vipStrategyServiceDetail_ispDev_activate_7a7ca9'],
    shows: 'Claimed Successfully',
  },
])
