import type {ServerPlan} from '../../core/serverTypes'
import type {Plan} from './entries'
import {listOf} from './readFields'

/** The task plan that an answer is part of, if the server names the answer's own task in it. */
export function planOf({currentTaskIndex, taskList}: ServerPlan): Plan | undefined {
  const {planId, taskIdx = 0} = taskList ?? {}
  const tasks = listOf<Plan['tasks'][number]>(taskList?.tasks)
  const taskIndex = tasks.findIndex(({sequence}) => sequence === currentTaskIndex)
  const current = tasks[taskIndex]
  if (!currentTaskIndex || !planId || !current) return undefined
  const next = taskList?.hasNext ? tasks.find(({sequence}) => sequence === taskIdx) : undefined
  const {resolvedText} = next ?? current
  return {planId, tasks, taskIndex, taskIdx, hasNext: Boolean(next), resolvedText}
}
