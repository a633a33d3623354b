import {toRecord} from '../parse/toRecord'
import {getRunningPlugin} from '../runningPlugin'
import {track} from '../track'
import {jsonObjectToString} from '../utils/json'
import {ERROR_EVENT, type ErrorLogRecord, ErrorTagType} from './errorRecord'
import {BOUNDARY_EVENT, fetchPageInfo} from './fetchPageInfo'
import {stringifyFailure} from './stringifyFailure'

/**
 * Completes and classifies a record. Returns null if the record must not be sent, and undefined if it can't be
 * formatted. The record's message is one of these:
 * - plain text, such as "Network Error"
 * - a structured report, as an object or as JSON, such as `{code: -1, error_module_rn: 'scenes'}`. Its fields replace
 *   those of the record
 */
export async function dataFormat(given: ErrorLogRecord): Promise<ErrorLogRecord | null | undefined> {
  try {
    const record = {...given, error_message: stringifyTaggedReport(given.error_message)}
    const complete = isStructuredReport(record.error_message)
      ? await completeStructuredReport(record)
      : await completeTextReport(record)
    if (complete.tag_type === ErrorTagType.Abandon) return null
    return {
      ...complete,
      error_message: jsonObjectToString(complete.error_message),
      rn_info: jsonObjectToString(complete.rn_info),
    }
  } catch (failure) {
    const error_message = getRunningPlugin().reportMessages.formattingFailed + stringifyFailure(failure)
    track({event_id: ERROR_EVENT, error_message}, BOUNDARY_EVENT)
  }
}

/**
 * Converts a report that has a tag to JSON. As `dataFormat` encodes every message in the end, the error log gets such a
 * report encoded twice, as it expects. Other messages stay as they are.
 */
function stringifyTaggedReport(message: unknown): unknown {
  if (typeof message === 'string') return message
  const isTagged = Boolean(toRecord(message)?.tag_type)
  return isTagged ? JSON.stringify(message) : message
}

/** Whether the message is a structured report, as an object or as JSON, which names the plug-in that failed. */
function isStructuredReport(message: unknown): boolean {
  if (typeof message === 'string') return /rn_info|error_module_rn/.test(message)
  const {rn_info, error_module_rn} = toRecord(message) ?? {}
  return Boolean(rn_info || error_module_rn)
}

async function completeStructuredReport(record: ErrorLogRecord): Promise<ErrorLogRecord> {
  // A text that only mentions one of the fields counts as a report about the record's own plug-in.
  const report: Record<string, unknown> = toRecord(record.error_message) ?? {error_module_rn: record.error_module_rn}
  const pluginName = report.error_module_rn as string | undefined
  const isComplete = Boolean(report.rn_info && pluginName)
  const page = isComplete ? {} : await fetchPageInfo()
  return {
    ...record,
    ...report,
    timestamp: record.timestamp,
    event_id: record.event_id,
    error_module_rn: pluginName || page.appId,
    rn_info: report.rn_info || page,
    tag_type: (report.tag_type as string | undefined) || record.tag_type || ErrorTagType.Business,
  }
}

async function completeTextReport(record: ErrorLogRecord): Promise<ErrorLogRecord> {
  const message = record.error_message
  // Throw an object instead of an `Error`, so that the log contains the value.
  if (typeof message !== 'string') throw {msg: 'message must be a string or an error record', value: message}
  const page = (record.rn_info || (await fetchPageInfo())) as {appId?: string}
  return {
    ...record,
    error_module_rn: page.appId || record.error_module_rn,
    rn_info: page,
    tag_type: record.tag_type || getTagType(message, record),
  }
}

function getTagType(message: string, {error_line, error_column}: ErrorLogRecord): string {
  // The host refuses calls with codes such as -995.
  if (message.includes('-99')) return ErrorTagType.App
  const isServerResponse = message.includes('code') && message.includes('msg')
  const isNetworkError = /timeout|[Nn]etwork/.test(message)
  if (isServerResponse || isNetworkError) return ErrorTagType.Platform
  const hasPosition = isKnown(error_line) && isKnown(error_column)
  return hasPosition ? ErrorTagType.Normal : ErrorTagType.NoPosition
}

const isKnown = (position: unknown): boolean => Boolean(position) && position !== 'null'
