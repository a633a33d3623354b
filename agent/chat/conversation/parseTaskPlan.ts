import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {ServerTaskPlan} from '../../core/serverTypes'
import type {TaskPlan} from './entries'

/** Converts the server's task plan. Returns undefined if it lacks an ID or the task of the current answer. */
export function parseTaskPlan({currentTaskIndex: currentSequence, taskList}: ServerTaskPlan): TaskPlan | undefined {
  const {planId, taskIdx: nextSequence = 0, hasNext} = taskList ?? {}
  if (!planId || !currentSequence) return undefined

  const tasks = toRecords(taskList?.tasks).map(task => ({...task, resolvedText: parseString(task.resolvedText)}))
  const currentIndex = tasks.findIndex(({sequence}) => sequence === currentSequence)
  const currentTask = tasks[currentIndex]
  if (!currentTask) return undefined

  const nextTask = hasNext ? tasks.find(({sequence}) => sequence === nextSequence) : undefined
  return {
    planId,
    tasks,
    taskIndex: currentIndex,
    taskIdx: nextSequence,
    hasNext: nextTask !== undefined,
    resolvedText: (nextTask ?? currentTask).resolvedText,
  }
}
