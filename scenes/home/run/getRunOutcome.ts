import {toRecords} from '@app/runtime/parse/toRecords'
import {isFlagSet} from '../../core/parseScene'
import type {RunReply} from '../../core/services/sceneServices'

export type RunOutcome = 'nothingToRun' | 'success' | 'error'

/** Returns the result of a run. A response that lists no commands counts as a success. */
export function getRunOutcome({noCmds, resultList}: RunReply = {}): RunOutcome {
  if (isFlagSet(noCmds)) return 'nothingToRun'
  const commands = toRecords(resultList).flatMap(({cmdList}) => toRecords(cmdList))
  return commands.every(({success}) => isFlagSet(success)) ? 'success' : 'error'
}
