import {isTrue} from '@app/runtime/parse/fields'
import {lensKey} from '../../core/cameraKeys'
import {gradeRank, toOfferGrade} from '../../core/grades/grades'
import {fetchEnoughPages} from '../../core/lists/fetchEnoughPages'
import {parseRecords} from '../../core/records/fields'
import {parsePlan} from '../../core/records/parsePlan'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {StrategyInfo} from '../../core/records/types'
import {getUserStrategyPageListFilter} from '../../core/services/plans'
import type {ChargeType, Device, DeviceRef} from '../../core/types'
import {dedupeRequest} from '../buying/dedupeRequest'

/** Plan that renews through the App Store. */
export interface AppStorePlan extends StrategyInfo {
  /** Cameras in the plan, with a separate entry for each lens. */
  boundCameras: DeviceRef[]
}

const PAGE_SIZE = 20

/**
 * Fetches the user's running plans that renew through the App Store, highest grade first. With `grade`, only those of
 * this grade. Calls at the same time share one request, as the plan hub needs the plans for each of its cameras.
 */
export const fetchAppStorePlans = (grade: string | undefined, chargeType: ChargeType): Promise<AppStorePlan[]> =>
  dedupeRequest(`App Store ${chargeType} ${grade}`, async () => {
    const filter = {
      grade: toOfferGrade(grade),
      strategyStatus: 'using',
      strategyType: 'renew',
      payType: 'ApplePay',
      needBindDeviceList: true,
      limit: PAGE_SIZE,
      pageSize: PAGE_SIZE,
    } as const
    const {items} = await fetchEnoughPages(
      async page => {
        // This method expects the page twice, like its size: `offset` counts from 0, `pageNo` from 1.
        const response = await getUserStrategyPageListFilter({...filter, offset: page, pageNo: page + 1}, chargeType)
        return {items: parseRecords(response.items).map(parseAppStorePlan), hasNext: isTrue(response.hasNext)}
      },
      {maxPages: 20},
    )
    return items.sort((one, other) => gradeRank(other.grade) - gradeRank(one.grade))
  })

function parseAppStorePlan(raw: Record<string, unknown>): AppStorePlan {
  const boundCameras = parseRecords(raw.bindDeviceList).map(camera =>
    toDeviceRef({...camera, deviceId: camera.deviceCode || camera.deviceId}),
  )
  return {...parsePlan(raw), boundCameras}
}

/**
 * Returns the cameras that a plan doesn't include yet. If it includes only some lenses of a camera, returns the others.
 */
export function getMissingCameras(plan: AppStorePlan, cameras: Partial<Device>[]): Partial<Device>[] {
  const boundLenses = new Set(plan.boundCameras.map(lensKey))
  const missingCameras: Partial<Device>[] = []
  for (const camera of cameras) {
    const lenses = camera.channels?.length ? camera.channels : [camera]
    // No plan includes a camera without an ID.
    const missingLenses = lenses.filter(lens => !boundLenses.has(lensKey({deviceId: '', ...lens})))
    if (missingLenses.length === lenses.length) missingCameras.push(camera)
    else missingCameras.push(...missingLenses.map(lens => ({...lens, multiView: 1})))
  }
  return missingCameras
}
