import {toRecord} from '@app/runtime/parse/toRecord'
import {parseLaunchParams} from '@app/runtime/plugin/parseLaunchParams'

/** Parses the popup content that the host passes on from the server. Returns an empty object if it is unreadable. */
export function parsePopupContent({rnContent}: {rnContent?: unknown}): Record<string, unknown> {
  if (typeof rnContent === 'string') return parseLaunchParams(rnContent)
  return toRecord(rnContent) ?? {}
}
