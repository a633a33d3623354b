import {countCameraSlots, hasSeveralLenses, string2bool} from '../../core/devices'
import {type GoodsList, parseGoodsList} from '../../core/goods/parseGoodsList'
import {parseOffers} from '../../core/goods/parseOffers'
import type {Routes} from '../../core/routes'
import type {Device, Id} from '../../core/types'

/** How the shop screen was opened. */
export interface GoodsEntry {
  /** Whether the server controls the shop's appearance. False if `DescriptiveIntroduceAndBuy` opened the shop. */
  isDirect: boolean
  /** Whether the user came from a camera, rather than from a selection of cameras. */
  isFromDevice: boolean
  /** Whether the shop was opened by a message that offers payment outside the App Store. */
  isWithoutAppStore: boolean
  enterFrom: string
  /** Promotion scenes, which determine the offers that the server returns. */
  scenes: string[]
  startTime?: number | undefined
  requested: {goodsId?: Id | undefined; grade?: string | undefined}
  /** Offers to show instead of the server's. */
  preset?: object[] | undefined
  /** Analytics name of the screen. */
  screenName: 'vNewPackageGoods' | 'vPackageGoods'
  /** Analytics name of the screen in its load report and in menu clicks, which tell buying a plan from changing one. */
  loadName: 'vModifyPlanSelectPlan' | 'vPackageGoods'
}

/** Parses a flag that is true unless it was turned off. It may be a string. */
const isOnByDefault = (flag: unknown): boolean => string2bool(flag ?? true) ?? true

/** Parses the route's parameters, whose flags may be strings. */
export function parseGoodsEntry(params: Routes['vipStrategyGoods']): GoodsEntry {
  const {initGoodsId: goodsId, initLevel, showGoodsList, strategyId, startTime, enter_from = ''} = params
  const isDirect = isOnByDefault(params.isDirectlyToGoods)
  const isChangingPlan = Boolean(string2bool(params.isFromStrategyModify) && strategyId)
  const scene = params.scene ?? []
  return {
    isDirect,
    isFromDevice: isOnByDefault(params.isFromDeviceEntry),
    isWithoutAppStore: string2bool(params.isFromMessageForAndroidPay) ?? false,
    enterFrom: enter_from,
    scenes: Array.isArray(scene) ? scene : [scene],
    startTime: Number(startTime) || undefined,
    requested: {goodsId, grade: initLevel},
    preset: Array.isArray(showGoodsList) ? showGoodsList : undefined,
    screenName: isDirect ? 'vNewPackageGoods' : 'vPackageGoods',
    loadName: isChangingPlan ? 'vModifyPlanSelectPlan' : 'vPackageGoods',
  }
}

/** Parses the offers to show instead of the server's. Returns undefined if the shop was opened without any. */
export const parsePresetOffers = ({preset}: GoodsEntry): GoodsList | undefined =>
  preset && parseGoodsList({groupItems: [{groupId: 0, groupName: '', goodItems: preset}]})

/** Returns how many cameras a plan must cover, counting each lens, or 0 if there is no minimum. */
export function countRequiredSlots({preset}: GoodsEntry, devices: Device[]): number {
  if (!preset) return countCameraSlots(devices)
  // Every offer has room for a camera with a single lens.
  if (!devices.some(hasSeveralLenses)) return 0
  // All preset offers cover every lens of the camera, so it needs as many slots as the smallest offer has.
  const slotCounts = parseOffers(preset).map(({allowDeviceNumber}) => allowDeviceNumber)
  return slotCounts.length ? Math.min(...slotCounts) : 0
}

/** Whether the shop was opened for a camera that already records to a memory card, so the user may not want a plan. */
export const isMemoryCardEntry = ({isDirect, isFromDevice}: GoodsEntry, sdcardStatus: unknown): boolean =>
  isDirect && isFromDevice && Boolean(sdcardStatus) && sdcardStatus !== 'empty'
