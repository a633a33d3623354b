import type {BuyInfo, Goods} from '../../core/goods/types'

/** Plan that the user is changing. */
export interface OriginalPlan {
  endTime?: unknown
  bindDeviceNumber?: unknown
  virtualCamera?: unknown
  rightsList?: unknown
  [field: string]: unknown
}

/** Camera counts of the old plan, whose cameras have moved to the new one. `virtualCamera` counts lenses. */
const NO_CAMERA_COUNTS = {bindDeviceNum: 0, bindDeviceNumber: 0, virtualCamera: 0}

/** Builds the parameters of the result screen after a purchase or a plan change. */
export function buildResultParams(
  {buyType, iosGradeModifyType, modifyGoodsInfo}: BuyInfo,
  goods: Goods,
  plan?: OriginalPlan,
) {
  const {rightsList: _rights, ...original} = plan ?? {}
  if (iosGradeModifyType === 'differ')
    return {buyType, type: 'iosModifyDiffLevel', goods: {...modifyGoodsInfo, ...original, ...NO_CAMERA_COUNTS}}
  if (iosGradeModifyType !== 'same' && buyType !== 'downgrade') return {buyType}
  const {endTime, bindDeviceNumber, virtualCamera} = original
  return {buyType, goods: {...goods, chargeType: goods.goodsType, endTime, bindDeviceNumber, virtualCamera}}
}
