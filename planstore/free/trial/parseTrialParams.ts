import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {string2bool} from '../../core/devices'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {Routes} from '../../core/routes'

/** Parses the route parameters. Links and other plug-ins pass them as strings and may leave any of them out. */
export function parseTrialParams(params: Partial<Routes['vipStrategyActivateFreeRenewStrategy']>) {
  const {isShare, devPaasFlag, marvanePaasFlag, freeInfo, startTime} = params
  const optional = (value: unknown) => string2bool(value ?? undefined)
  return {
    device: toDeviceRef(params),
    isShare: optional(isShare),
    devPaasFlag: optional(devPaasFlag) ?? optional(marvanePaasFlag),
    enterFrom: parseString(params.enter_from),
    lastPage: parseString(params.last_page),
    pageType: parseString(params.pageType) || undefined,
    initGoodsId: parseString(params.initGoodsId) || undefined,
    initLevel: parseString(params.initLevel) || undefined,
    freeInfo,
    startTime: parseNumber(startTime),
  }
}

export type TrialParams = ReturnType<typeof parseTrialParams>
