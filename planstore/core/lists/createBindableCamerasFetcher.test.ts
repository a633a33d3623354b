import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {createBindableCamerasFetcher} from './createBindableCamerasFetcher'

const ownCamera = {...sampleCameras.withAiInsight, key: `${sampleCameras.withAiInsight.deviceId}_0`}
/** Key of the sample home's first camera without a plan. */
const firstKeyWithoutPlan = `${sampleCameras.hallway.deviceId}_0`

function createFetcher() {
  simulatePhone()
  return createBindableCamerasFetcher({strategyId: samplePlans.forFourCameras.id, boundCameras: [ownCamera]})
}

test("lists the plan's own cameras first, then the others, and last those whose plan renews", async () => {
  const {page} = await createFetcher()(0)
  expect(page.rows.slice(0, 2).map(({key}) => key)).toEqual([ownCamera.key, firstKeyWithoutPlan])
  expect(page.rows.at(-1)).toMatchObject({renewFlag: true})
})

test('lists each camera on one page only', async () => {
  const fetchPage = createFetcher()
  const first = await fetchPage(0)
  expect(first.hasNext).toBe(true)
  const second = await fetchPage(1)
  const keys = [...first.page.rows, ...second.page.rows].map(({key}) => key)
  expect(keys).toContain(ownCamera.key)
  expect(new Set(keys).size).toBe(keys.length)
})
