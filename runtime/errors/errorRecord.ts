export const ErrorTagType = {
  App: 'app_interface_tag',
  Platform: 'plat_interface_tag',
  Transport: 'transport_interface_tag',
  NoPosition: 'not_position_tag',
  Normal: 'normal_error_tag',
  Business: 'business_type_tag',
  /** Marks a record that must not be sent. */
  Abandon: 'abandon_upload_tag',
} as const

/** Where a failure was caught. */
export const ErrorType = {
  Global: 'global',
  Promise: 'promise',
  Component: 'component-js',
  ComponentNative: 'component-native',
  Reporting: 'componentDidCatch-error',
  Business: 'business_type_tag',
} as const

export const ERROR_EVENT = 'f_error_msg_report'

export interface ErrorLogRecord {
  timestamp: number
  event_id: typeof ERROR_EVENT
  error_module_rn?: string
  error_message: unknown
  error_line?: number | string
  error_column?: number | string
  error_type: string
  source_type?: string
  rn_info?: unknown
  tag_type?: string
  /** Fields of a structured report. */
  [field: string]: unknown
}
