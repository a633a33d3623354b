import {getCameraName} from '../../cloud/household/getCameraName'
import {sampleCameras} from '../../cloud/household/sampleCameras'
import {samplePlans} from '../../cloud/planstore/data/samplePlans'
import {getOffSwitchSelector} from './findVisible'
import {testLostResponses} from './testLostResponses'
import type {LaunchArgs} from './types'

const openRoute = (routeName: string, params: object): LaunchArgs => [
  'planstore',
  'vipStrategyIndex',
  {routeName, ...params},
]

const saveCamerasButton = 'id=vipStrategySelectDevice_ok_5378e5'
const cancelRenewalButton = 'id=StrategyDetail_cancelRenew_9a68e8'
const confirmCancellationButton = 'id=CancelRenew_ok_953b73'
const accessToRecordingsButton = 'id=vipStrategyServiceDetail_cloudEncodeTips_ce1396'
const confirmAccessButton = 'id=vipStrategyServiceDetail_confirmEncodeModel_7f75ee'
const activatePlanButton = 'id=vipStrategyServiceDetail_ispDev_activate_7a7ca9'
/** Closes the guide to a plan's benefits, which opens by itself unless a free upgrade is offered first. */
const skipGuideButton = 'Skip'

testLostResponses([
  {
    name: 'a benefit of a plan switched off',
    method: 'vas.protect.VasSwitchSet',
    page: ['planstore', 'vipStrategySetting', sampleCameras.frontDoor],
    press: ['Smart Alert Filter'],
    shows: getOffSwitchSelector('Smart Alert Filter'),
  },
  {
    name: 'health reports switched off',
    method: 'vas.inspection.SetDevSwitch',
    page: ['planstore', 'vipStrategySetting', sampleCameras.frontDoor],
    press: ['Health Report Notifications'],
    shows: getOffSwitchSelector('Health Report Notifications'),
  },
  {
    name: 'what a camera detects',
    method: 'vas.protect.VasSwitchSet',
    page: openRoute('vipStrategyAIDetection', sampleCameras.frontDoor),
    press: ['role=checkbox[name="Pet"]'],
    shows: 'role=checkbox[name="Pet"][checked=false]',
  },
  {
    name: 'the recording mode',
    method: 'vas.protect.CloudStorageModeSet',
    page: openRoute('cloudStorageModeSetting', {deviceList: [sampleCameras.recordingEvents]}),
    press: ['Continuous Recording', 'OK'],
    shows: 'role=radio[name=/Continuous/][checked=true]',
  },
  {
    name: 'the cameras of a plan',
    method: 'vas.protect.StrategyBindDevice',
    page: ['planstore', 'vipStrategyStrategyDetail', {strategyId: samplePlans.endingSoonForTwoCameras.id}],
    // Removes the first camera from the plan, and adds the second.
    press: [
      'Manage Cameras',
      getCameraName(sampleCameras.withOperatorPlan),
      getCameraName(sampleCameras.withFreePlanOffer),
      saveCamerasButton,
    ],
    again: [saveCamerasButton],
    // The list of the user's plans has this tab, and only opens once the cameras are saved.
    shows: 'role=tab[name="In Use"]',
  },
  {
    name: 'a renewal ended',
    method: 'strategy.pay.UnSign',
    page: ['planstore', 'vipStrategyStrategyDetail', {strategyId: samplePlans.forFourCameras.id}],
    press: [cancelRenewalButton, confirmCancellationButton],
    again: [cancelRenewalButton, confirmCancellationButton],
    shows: 'text=/Auto-renewal is cancelled/',
    gone: cancelRenewalButton,
  },
  {
    name: 'a cheaper plan',
    method: 'strategy.order.OrderDowngrade',
    page: openRoute('vipStrategyGoodsModify', {
      strategyId: samplePlans.paidByPaypal.id,
      orderNo: samplePlans.paidByPaypal.orderNo,
      deviceList: [sampleCameras.withPaypalPlan, sampleCameras.secondWithPaypalPlan],
    }),
    press: ['Basic', 'Submit', 'Agree and Continue'],
    again: ['Submit'],
    shows: 'Modified Successfully',
  },
  {
    name: 'better benefits',
    method: 'charge.info.RightsUpgrade',
    page: ['planstore', 'vipStrategyServiceDetail', sampleCameras.frontDoor],
    press: ['Free upgrade'],
    again: ['Free upgrade'],
    shows: 'Watch the recordings saved in the cloud',
    gone: 'Free upgrade',
  },
  {
    name: 'the permission to read encrypted recordings',
    method: 'charge.info.EncryptPermissonSet',
    page: ['planstore', 'vipStrategyServiceDetail', sampleCameras.withPlan],
    press: [skipGuideButton, accessToRecordingsButton, confirmAccessButton],
    again: [accessToRecordingsButton, confirmAccessButton],
    shows: 'Watch the recordings saved in the cloud',
    gone: accessToRecordingsButton,
  },
  {
    name: "a network operator's plan",
    method: 'vas.protect.ObtainIspStrategy',
    edition: 'oem',
    page: ['planstore', 'vipStrategyServiceDetail', sampleCameras.withOperatorPlan],
    press: [skipGuideButton, 'Activate', activatePlanButton],
    again: ['Activate', activatePlanButton],
    shows: 'Claimed Successfully',
  },
])
