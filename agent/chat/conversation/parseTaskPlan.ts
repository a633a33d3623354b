import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {ServerTaskPlan} from '../../core/serverTypes'
import type {TaskPlan} from './entries'

/** Converts the server's task plan. Returns undefined if it lacks an ID or the task of the current answer. */
export function parseTaskPlan({currentTaskIndex, taskList}: ServerTaskPlan): TaskPlan | undefined {
  const {planId, taskIdx = 0} = taskList ?? {}
  const tasks = toRecords(taskList?.tasks).map(task => ({...task, resolvedText: parseString(task.resolvedText)}))
  const taskIndex = tasks.findIndex(({sequence}) => sequence === currentTaskIndex)
  const current = tasks[taskIndex]
  if (!currentTaskIndex || !planId || !current) return undefined
  const next = taskList?.hasNext ? tasks.find(({sequence}) => sequence === taskIdx) : undefined
  const {resolvedText} = next ?? current
  return {planId, tasks, taskIndex, taskIdx, hasNext: Boolean(next), resolvedText}
}
