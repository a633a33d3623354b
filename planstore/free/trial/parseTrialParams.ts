import {number, text} from '@app/runtime/parse/fields'
import {string2bool} from '../../core/devices'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {Routes} from '../../core/routes'

/** Parses the route parameters. Links and other plug-ins pass them as strings and may leave any of them out. */
export function parseTrialParams(params: Partial<Routes['vipStrategyActivateFreeRenewStrategy']> = {}) {
  const {isShare, devPaasFlag, marvanePaasFlag, freeInfo, startTime} = params
  const optional = (value: unknown) => string2bool(value ?? undefined)
  return {
    device: toDeviceRef(params),
    isShare: optional(isShare),
    devPaasFlag: optional(devPaasFlag) ?? optional(marvanePaasFlag),
    enterFrom: text(params.enter_from),
    lastPage: text(params.last_page),
    pageType: text(params.pageType) || undefined,
    initGoodsId: text(params.initGoodsId) || undefined,
    initLevel: text(params.initLevel) || undefined,
    freeInfo,
    startTime: number(startTime),
  }
}

export type TrialParams = ReturnType<typeof parseTrialParams>
