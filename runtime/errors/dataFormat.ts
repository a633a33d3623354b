import {toRecord} from '../parse/toRecord'
import {track} from '../track'
import {jsonObjectToString} from '../utils/json'
import {ERROR_EVENT, type ErrorLogRecord, ErrorTagType} from './errorRecord'
import {BOUNDARY_EVENT, fetchPageInfo} from './fetchPageInfo'
import {getReportingPlugin} from './reportingPlugin'
import {stringifyFailure} from './stringifyFailure'

/**
 * Completes and classifies a record. Returns null if the record must not be sent, and undefined if it can't be
 * formatted.
 */
export async function dataFormat(given: ErrorLogRecord): Promise<ErrorLogRecord | null | undefined> {
  try {
    const originalMessage = given.error_message
    const message =
      typeof originalMessage !== 'string' && toRecord(originalMessage)?.tag_type
        ? JSON.stringify(originalMessage)
        : originalMessage
    const record = {...given, error_message: message}
    const complete = await (isStructuredReport(message)
      ? completeStructuredReport(record, message)
      : completeTextReport(record, message))
    if (complete.tag_type === ErrorTagType.Abandon) return null
    return {
      ...complete,
      error_message: jsonObjectToString(complete.error_message),
      rn_info: jsonObjectToString(complete.rn_info),
    }
  } catch (failure) {
    const error_message = getReportingPlugin().reportMessages.formattingFailed + stringifyFailure(failure)
    track({event_id: ERROR_EVENT, error_message}, BOUNDARY_EVENT)
  }
}

/** Whether the message is a structured report, which names the plug-in that failed. */
function isStructuredReport(message: unknown): boolean {
  if (typeof message === 'string') return /rn_info|error_module_rn/.test(message)
  const {rn_info, error_module_rn} = toRecord(message) ?? {}
  return Boolean(rn_info || error_module_rn)
}

async function completeStructuredReport(record: ErrorLogRecord, message: unknown): Promise<ErrorLogRecord> {
  const report = toRecord(message)
  const fields = report ?? {}
  const name = (report ?? record).error_module_rn as string | undefined
  const page = fields.rn_info && name ? {} : await fetchPageInfo()
  return {
    ...record,
    ...fields,
    timestamp: record.timestamp,
    event_id: record.event_id,
    error_module_rn: name || page.appId,
    rn_info: fields.rn_info || page,
    tag_type: (fields.tag_type as string | undefined) || record.tag_type || ErrorTagType.Business,
  }
}

async function completeTextReport(record: ErrorLogRecord, message: unknown): Promise<ErrorLogRecord> {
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
  if (message.includes('-99')) return ErrorTagType.App
  if ((message.includes('code') && message.includes('msg')) || /timeout|[Nn]etwork/.test(message))
    return ErrorTagType.Platform
  const isEmpty = (position: unknown) => !position || position === 'null'
  return isEmpty(error_line) || isEmpty(error_column) ? ErrorTagType.NoPosition : ErrorTagType.Normal
}
