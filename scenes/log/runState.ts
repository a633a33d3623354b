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

/** Status of a run that was stopped by the user. */
export const TERMINATED = 4

const states: RunState[] = [
  {text: 'smart_scene_logs_actions_processing', ...waiting},
  {text: 'execution_status_in_progress', ...waiting},
  {text: 'smart_scene_logs_perform_suc_toast', ...done},
  {text: 'smart_scene_logs_perform_fail_toast', ...failed},
  {text: 'execution_status_manual_termination', ...failed},
  {text: 'execution_status_partial_execution_successful', ...failed},
]

/** Returns the text and icons for a status code from the server, or undefined if the code is missing or unknown. */
export const getRunState = (status: unknown): RunState | undefined => states[Number(status ?? -1)]

export const isRunning = (status: unknown): boolean => getRunState(status)?.icon === waiting.icon
export const hasFailed = (status: unknown): boolean => Number(status) === 3
