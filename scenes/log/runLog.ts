import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {readRows} from '../core/readRow'
import type {SceneLogAction, SceneLogCommand, SceneLogDay, SceneLogEntry} from '../core/services/logServices'
import type {ExteriorItem, Id} from '../core/types'

export type RunAction = SceneLogAction & {exterior: ExteriorItem[]; cmdProperties: SceneLogCommand[]}
export type Run = Omit<SceneLogEntry, 'executeDetails'> & {executeDetails: RunAction[]}
/** The runs of a day, newest first. */
export type RunDay = {day: string; data: Run[]}

/** The days of a page as the server gives it, without what can't be read and days on which nothing ran. */
export const readDays = (executeLogs: unknown): RunDay[] =>
  recordsOf<SceneLogDay>(executeLogs)
    .map(({executeTimeDay, logs}) => ({day: text(executeTimeDay), data: readRows<SceneLogEntry>(logs).map(readRun)}))
    .filter(({data}) => data.length > 0)

const readRun = (run: SceneLogEntry): Run => ({
  ...run,
  executeDetails: readRows<SceneLogAction>(run.executeDetails).map(action => ({
    exterior: [],
    cmdProperties: [],
    ...action,
    delayTime: text(action.delayTime),
  })),
})

/** The log with an older page behind it. A day that spans both stays one. */
export function withPage(days: readonly RunDay[], page: readonly RunDay[]): RunDay[] {
  const all = new Map(days.map(shown => [shown.day, shown]))
  for (const {day, data} of page) all.set(day, {day, data: [...(all.get(day)?.data ?? []), ...data]})
  return [...all.values()]
}

/** The log after something was done to its runs; `change` gives nothing for one that is gone. */
export const withRuns = (days: readonly RunDay[], change: (run: Run) => Run | undefined): RunDay[] =>
  days.map(({day, data}) => ({day, data: data.flatMap(run => change(run) ?? [])})).filter(({data}) => data.length > 0)

/** Runs that are asked for at once. */
export const PAGE = 12

/** What the next page follows: the last run, or -1 for the first page. */
export const cursorOf = (days: readonly RunDay[]): Id => days.at(-1)?.data.at(-1)?.id ?? -1
