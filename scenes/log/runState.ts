import {ExecuteStatus} from '../core/executeStatus'
import type {VelariImageName} from '../core/imageNames'

interface RunState {
  /** Translation key. */
  text: string
  icon: VelariImageName
  /** Icon for a single command. */
  dot: VelariImageName
}

const waiting = {icon: 'actionlog_icon_waitting', dot: 'actionlog_icon_stateofaction_loading'} as const
const done = {icon: 'actionlog_icon_successful', dot: 'actionlog_icon_stateofaction_successful'} as const
const failed = {icon: 'actionlog_icon__fail', dot: 'actionlog_icon_stateofaction_full'} as const

/** Text and icons for each status of a run or a command. */
export const runStates: Readonly<Record<ExecuteStatus, RunState>> = {
  [ExecuteStatus.Processing]: {text: 'smart_scene_logs_actions_processing', ...waiting},
  [ExecuteStatus.Waiting]: {text: 'execution_status_in_progress', ...waiting},
  [ExecuteStatus.Done]: {text: 'smart_scene_logs_perform_suc_toast', ...done},
  [ExecuteStatus.Failed]: {text: 'smart_scene_logs_perform_fail_toast', ...failed},
  [ExecuteStatus.Stopped]: {text: 'execution_status_manual_termination', ...failed},
  [ExecuteStatus.PartlyDone]: {text: 'execution_status_partial_execution_successful', ...failed},
}
