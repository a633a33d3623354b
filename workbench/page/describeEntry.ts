import type {Entry} from '../host/types'

export interface EntrySummary {
  /** Name of the call, request or event. */
  title: string
  /** Short summary of the parameters, or the reason for a failure. */
  outcome: string
  failed: boolean
  details: Record<string, unknown>
}

const formatValue = (value: unknown) => {
  if (typeof value === 'object' && value && Object.keys(value).length === 0) return ''
  const text = typeof value === 'string' ? value : (JSON.stringify(value) ?? '')
  return text.length > 90 ? `${text.slice(0, 90)}…` : text
}

export function describeEntry(entry: Entry): EntrySummary {
  switch (entry.kind) {
    case 'call': {
      const {path, params, success, result} = entry
      const failed = success === false
      return {
        title: path,
        outcome: failed ? `failed: ${formatValue(result)}` : formatValue(params),
        failed,
        details: {params, result},
      }
    }
    case 'request': {
      const {method, data, status, answer} = entry
      const {code, desc} = (answer ?? {}) as {code?: number; desc?: string}
      if (status === undefined) return {title: method, outcome: 'pending …', failed: false, details: {data}}
      const failed = status !== 200 || (code !== undefined && Number(code) !== 10000)
      const reason = status ? [status !== 200 && `HTTP ${status}`, code, desc].filter(Boolean).join(' ') : 'no response'
      return {title: method, outcome: failed ? reason : formatValue(data), failed, details: {data, answer}}
    }
    case 'record': {
      const {event, record} = entry
      const {event_id, timestamp, ...fields} = record
      const name = String(event_id ?? event)
      const failed = name === 'f_error_msg_report'
      return {title: name, outcome: formatValue(failed ? record.error_message : fields), failed, details: record}
    }
    case 'event': {
      const {event, payload} = entry
      const {moduleName, state = ''} = payload as {moduleName?: string; state?: string}
      const change = state.replace('SBRNContainerStateChangeEventOn', '')
      return {
        title: event,
        outcome: change ? `${moduleName}: ${change}` : formatValue(payload),
        failed: false,
        details: {payload},
      }
    }
  }
}
