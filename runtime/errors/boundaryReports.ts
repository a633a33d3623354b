import {track} from '../track'
import {dataFormat} from './dataFormat'
import {ERROR_EVENT, type ErrorLogRecord, ErrorType} from './errorRecord'
import {getThrownFields} from './getThrownFields'
import {markReported, wasReported} from './markReported'

export interface Reporter {
  /** Module key or name of the plug-in. */
  module?: string
  /** Launch parameters. */
  params?: {sourceType?: string; version?: string}
  version?: string
  /** Whether all reports are turned off. */
  closeReport?: boolean
}
type CaughtError = Pick<ErrorLogRecord, 'error_message' | 'error_line' | 'error_column'> & {error_type: string}
/** Fields that a thrown value may have. */
type ThrownFields = Error & {line: number; column: number}

function toErrorRecord({module, params, version}: Reporter, caught: CaughtError): ErrorLogRecord {
  const reportedVersion = params?.version || version
  return {
    timestamp: Date.now(),
    event_id: ERROR_EVENT,
    error_module_rn: module || 'null',
    ...caught,
    source_type: params?.sourceType || 'null',
    ...(reportedVersion && {rn_info: {version: reportedVersion, error_module_rn: module}}),
  }
}

async function sendReport(reporter: Reporter, caught: CaughtError): Promise<void> {
  if (reporter.closeReport) return
  const record = await dataFormat(toErrorRecord(reporter, caught))
  if (record?.error_module_rn && record.error_module_rn !== 'null') track(record)
}

export function reportUncaught(error: unknown, reporter: Reporter): void {
  if (wasReported(error)) return
  markReported(error)
  const {message = String(error), line, column} = getThrownFields<ThrownFields>(error)
  void sendReport(reporter, {
    error_message: message,
    error_line: line,
    error_column: column,
    error_type: ErrorType.Global,
  })
}

export function reportRejection(value: unknown = {}, reporter: Reporter): void {
  if (wasReported(value)) return
  markReported(value)
  const {line = 'null', column = 'null'} = getThrownFields<ThrownFields>(value)
  const error_message = value instanceof Error ? String(value) : value
  void sendReport(reporter, {error_message, error_line: line, error_column: column, error_type: ErrorType.Promise})
}

export function reportRenderFailure(error: unknown, reporter: Reporter): void {
  if (wasReported(error)) return
  markReported(error)
  const error_message = String(error)
  try {
    const frame = getErrorPosition(error)
    const caught = frame
      ? {error_message, error_line: frame.line, error_column: frame.column, error_type: ErrorType.Component}
      : {error_message, error_type: ErrorType.ComponentNative}
    void sendReport(reporter, caught)
  } catch (failure) {
    if (!reporter.closeReport)
      track(toErrorRecord(reporter, {error_message: String(failure), error_type: ErrorType.Reporting}))
  }
}

/**
 * Returns the position of the topmost stack frame that has one. Supports the formats of V8 and Hermes ("at …") and of
 * JavaScriptCore ("…@…").
 */
function getErrorPosition(error: unknown): {line: number; column: number} | undefined {
  const {stack} = getThrownFields<ThrownFields>(error)
  if (typeof stack !== 'string') throw new Error(`Error without stack trace: ${error}`)
  const frame = /^(?:\s*at .*|.*@.*):(\d+):(\d+)\)?$/m.exec(stack)
  return frame ? {line: Number(frame[1]), column: Number(frame[2])} : undefined
}
