import type {BuyInfo, Goods} from '../../core/goods/types'

/** Plan that the user is changing. */
export interface OriginalPlan {
  endTime?: unknown
  bindDeviceNumber?: unknown
  virtualCamera?: unknown
  rightsList?: unknown
  [field: string]: unknown
}

/** Camera counts of the old plan after its cameras have moved to the new one. `virtualCamera` counts lenses. */
const NO_CAMERA_COUNTS = {bindDeviceNum: 0, bindDeviceNumber: 0, virtualCamera: 0}

/** Builds the parameters of the result screen after a purchase or a plan change. */
export function buildResultParams(buyInfo: BuyInfo, newOffer: Goods, originalPlan?: OriginalPlan) {
  const {buyType, iosGradeModifyType, modifyGoodsInfo} = buyInfo
  const {rightsList: _rights, ...oldPlan} = originalPlan ?? {}
  if (iosGradeModifyType === 'differ') {
    // In the App Store, a plan of another grade is a second subscription. The result screen shows the old plan, which
    // the user still has to cancel.
    return {buyType, type: 'iosModifyDiffLevel', goods: {...modifyGoodsInfo, ...oldPlan, ...NO_CAMERA_COUNTS}}
  }
  if (iosGradeModifyType === 'same' || buyType === 'downgrade') {
    // The result screen shows the new plan, with the end date and the camera counts of the old one.
    const {endTime, bindDeviceNumber, virtualCamera} = oldPlan
    return {buyType, goods: {...newOffer, chargeType: newOffer.goodsType, endTime, bindDeviceNumber, virtualCamera}}
  }
  return {buyType}
}
