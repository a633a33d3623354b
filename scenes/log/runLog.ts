import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {type ExecuteStatus, parseExecuteStatus} from '../core/executeStatus'
import {parseRecords} from '../core/parseRecord'
import type {SceneLogAction, SceneLogCommand, SceneLogDay, SceneLogEntry} from '../core/services/logServices'
import type {ExteriorItem, Id} from '../core/types'

export type RunCommand = Omit<SceneLogCommand, 'status'> & {status: ExecuteStatus | undefined}
export type RunAction = Omit<SceneLogAction, 'cmdProperties'> & {exterior: ExteriorItem[]; cmdProperties: RunCommand[]}
export type Run = Omit<SceneLogEntry, 'executeStatus' | 'executeDetails'> & {
  executeStatus: ExecuteStatus | undefined
  executeDetails: RunAction[]
}
/** Runs of a day, newest first. They are called `data` because the day is a section of a `SectionList`. */
export type RunDay = {day: string; data: Run[]}

/** Parses a page of the log, dropping unreadable entries and days without runs. */
export const parseLogDays = (executeLogs: unknown): RunDay[] =>
  toRecords<SceneLogDay>(executeLogs)
    .map(({executeTimeDay, logs}) => ({
      day: parseString(executeTimeDay),
      data: parseRecords<SceneLogEntry>(logs).map(parseRun),
    }))
    .filter(({data}) => data.length > 0)

const parseRun = (run: SceneLogEntry): Run => ({
  ...run,
  executeStatus: parseExecuteStatus(run.executeStatus),
  executeDetails: parseRecords<SceneLogAction>(run.executeDetails).map(parseAction),
})

const parseAction = ({cmdProperties = [], ...action}: SceneLogAction): RunAction => ({
  exterior: [],
  ...action,
  delayTime: parseString(action.delayTime),
  cmdProperties: cmdProperties.map(command => ({...command, status: parseExecuteStatus(command.status)})),
})

/** Appends an older page to the log and merges a day that spans both. */
export function appendPage(days: readonly RunDay[], page: readonly RunDay[]): RunDay[] {
  const runsByDay = new Map(days.map(({day, data}) => [day, data]))
  for (const {day, data} of page) {
    const newerRuns = runsByDay.get(day) ?? []
    runsByDay.set(day, [...newerRuns, ...data])
  }
  return Array.from(runsByDay, ([day, data]) => ({day, data}))
}

/** Returns the log with `change` applied to each run. Runs for which it returns undefined are removed. */
export const updateRuns = (days: readonly RunDay[], change: (run: Run) => Run | undefined): RunDay[] =>
  days.map(({day, data}) => ({day, data: data.map(change).filter(isDefined)})).filter(({data}) => data.length > 0)

/** Number of runs per request. */
export const PAGE_SIZE = 12
/** Cursor of the first page. */
export const FIRST_PAGE = -1

/** Returns the cursor for the next page, which is the ID of the last run. */
export function getNextCursor(days: readonly RunDay[]): Id {
  const lastRun = days.at(-1)?.data.at(-1)
  return lastRun?.id ?? FIRST_PAGE
}
