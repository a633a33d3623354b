import {ExecuteStatus, isInProgress} from '@app/scenes/core/executeStatus'
import {ApiError} from '../ApiError'
import {getFamily, isSameId} from '../household/lookup'
import type {Methods} from '../types'
import type {SceneHousehold, SceneRun} from './types'

const formatDate = ({executeTime}: SceneRun) => {
  const time = new Date(executeTime)
  return [time.getFullYear(), time.getMonth() + 1, time.getDate()].map(part => String(part).padStart(2, '0')).join('-')
}

/** Converts the time of a run to seconds. The home mode uses milliseconds, so the app must be able to handle both. */
const toLogEntry = (run: SceneRun) => ({...run, executeTime: Math.floor(run.executeTime / 1000)})

export const createLogMethods = (household: SceneHousehold): Methods => ({
  'iot.smart.GetSmartSceneLog': data => {
    const {familyId} = getFamily(household, data)
    const lastId = Number(data.logId ?? -1)
    const isFirstPage = lastId < 0
    const remainingRuns = household.runs.filter(run => run.familyId === familyId && (isFirstPage || run.id < lastId))
    const page = remainingRuns.slice(0, Number(data.limit) || 12)
    const days = [...new Set(page.map(formatDate))]
    return {
      hasMore: page.length < remainingRuns.length,
      executeLogs: days.map(executeTimeDay => ({
        executeTimeDay,
        logs: page.filter(run => formatDate(run) === executeTimeDay).map(toLogEntry),
      })),
    }
  },
  'iot.smart.StopSmartScene': data => {
    const run = household.runs.find(({id}) => isSameId(id, data.logId))
    if (!run || !isInProgress(run.executeStatus)) throw new ApiError(10001, 'the run has already ended')
    run.executeStatus = ExecuteStatus.Stopped
  },
  'iot.smart.SmartSceneLogDelete': data => {
    const {familyId} = getFamily(household, data)
    const ids = (data.logIds ?? []) as unknown[]
    // Without IDs, the whole log of the home is deleted.
    const isDeleted = (run: SceneRun) =>
      run.familyId === familyId && (ids.length === 0 || ids.some(id => isSameId(id, run.id)))
    household.runs = household.runs.filter(run => !isDeleted(run))
  },
  'iot.smart.GetRecordListByToken': data => getRecording(data.alarmId),
  'iot.smart.GetRecordByToken': data => getRecording(data.token).cloudRecords[0],
})

function getRecording(token: unknown) {
  if (token !== 'recording-1') throw new ApiError(15001, `unknown recording ${token}`)
  // Recording IDs of real servers can be too large for a JavaScript number.
  const recordId = '{integer}9007199254740993'
  return {multiView: '0', videoType: '1', cloudRecords: [{recordId, beginTime: 0, endTime: 30}], localRecords: []}
}
