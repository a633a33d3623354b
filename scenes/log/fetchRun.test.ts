import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {getSmartSceneLog, SmartSceneLogDelete} from '../core/services/logServices'
import {fetchRun} from './fetchRun'
import {FIRST_PAGE, parseLogDays} from './runLog'

const familyId = familyIds.mapleStreet

async function fetchWholeLog() {
  const response = await getSmartSceneLog({familyId, limit: 100, logId: FIRST_PAGE})
  const days = parseLogDays(response?.executeLogs)
  return {days, runs: days.flatMap(({data}) => data)}
}

// `fetchRun` uses the listed days to request only the page with the run.
test('finds a run anywhere in the log', async () => {
  simulatePhone()
  const {days, runs} = await fetchWholeLog()
  const foundRuns = await Promise.all(runs.map(run => fetchRun(familyId, days, run)))
  expect(foundRuns).toEqual(runs)
})

test("doesn't find a run that has been deleted", async () => {
  simulatePhone()
  const {days, runs} = await fetchWholeLog()
  const deletedRun = runs.at(-1) ?? expect.fail('The log is empty')
  await SmartSceneLogDelete({familyId, logIds: [deletedRun.id]})
  expect(await fetchRun(familyId, days, deletedRun)).toBeUndefined()
})
