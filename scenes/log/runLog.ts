import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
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
/** Runs of a day, newest first. */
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
  const all = new Map(days.map(shown => [shown.day, shown]))
  for (const {day, data} of page) all.set(day, {day, data: [...(all.get(day)?.data ?? []), ...data]})
  return [...all.values()]
}

/** Returns the log with `change` applied to each run. Runs for which it returns undefined are removed. */
export const updateRuns = (days: readonly RunDay[], change: (run: Run) => Run | undefined): RunDay[] =>
  days.map(({day, data}) => ({day, data: data.flatMap(run => change(run) ?? [])})).filter(({data}) => data.length > 0)

/** Number of runs per request. */
export const PAGE_SIZE = 12

/** Returns the cursor for the next page: the ID of the last run, or -1 for the first page. */
export const getNextCursor = (days: readonly RunDay[]): Id => days.at(-1)?.data.at(-1)?.id ?? -1
