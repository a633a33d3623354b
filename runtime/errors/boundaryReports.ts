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
  const record: ErrorLogRecord = {
    timestamp: Date.now(),
    event_id: ERROR_EVENT,
    error_module_rn: module || 'null',
    ...caught,
    source_type: params?.sourceType || 'null',
  }
  const reportedVersion = params?.version || version
  if (reportedVersion) record.rn_info = {version: reportedVersion, error_module_rn: module}
  return record
}

async function sendReport(reporter: Reporter, caught: CaughtError): Promise<void> {
  if (reporter.closeReport) return
  const record = await dataFormat(toErrorRecord(reporter, caught))
  if (record?.error_module_rn && record.error_module_rn !== 'null') track(record)
}

export function reportUncaught(error: unknown, reporter: Reporter): void {
  if (wasReported(error)) return
  markReported(error)
  const {message = String(error)} = getThrownFields<ThrownFields>(error)
  const {line, column} = getThrownPosition(error)
  void sendReport(reporter, {
    error_message: message,
    error_line: line,
    error_column: column,
    error_type: ErrorType.Global,
  })
}

/** Reports the value that a promise was rejected with. If there is none, an empty object is reported. */
export function reportRejection(value: unknown = {}, reporter: Reporter): void {
  if (wasReported(value)) return
  markReported(value)
  const {line = 'null', column = 'null'} = getThrownPosition(value)
  // A failed request or host call rejects with a structured report, which `dataFormat` needs as it is.
  const error_message = value instanceof Error ? String(value) : value
  void sendReport(reporter, {error_message, error_line: line, error_column: column, error_type: ErrorType.Promise})
}

export function reportRenderFailure(error: unknown, reporter: Reporter): void {
  if (wasReported(error)) return
  markReported(error)
  const error_message = String(error)
  const {stack} = getThrownFields<ThrownFields>(error)
  if (typeof stack !== 'string') {
    reportMissingStack(error_message, reporter)
    return
  }
  const position = getErrorPosition(stack)
  const caught = position
    ? {error_message, error_line: position.line, error_column: position.column, error_type: ErrorType.Component}
    : {error_message, error_type: ErrorType.ComponentNative}
  void sendReport(reporter, caught)
}

/** Reports a thrown value without a stack trace, which is usually not an error. The record is sent as it is. */
function reportMissingStack(thrownText: string, reporter: Reporter): void {
  if (reporter.closeReport) return
  const error_message = `Error: Error without stack trace: ${thrownText}`
  track(toErrorRecord(reporter, {error_message, error_type: ErrorType.Reporting}))
}

/** Returns the position of an error, if known. In Hermes, only the stack trace contains it. */
function getThrownPosition(error: unknown): {line?: number; column?: number} {
  const {line, column, stack} = getThrownFields<ThrownFields>(error)
  if (line !== undefined || typeof stack !== 'string') return {line, column}
  return getErrorPosition(stack) ?? {}
}

/**
 * Returns the position of the topmost stack frame that has one. Supports the formats of V8 and Hermes ("at …") and of
 * JavaScriptCore ("…@…").
 */
function getErrorPosition(stack: string): {line: number; column: number} | undefined {
  const frame = /^(?:\s*at .*|.*@.*):(\d+):(\d+)\)?$/m.exec(stack)
  return frame ? {line: Number(frame[1]), column: Number(frame[2])} : undefined
}
