import {parseLaunchParams} from '@app/runtime/plugin/parseLaunchParams'

/** Parses the popup content that the host passes on from the server. Returns an empty object if it is unreadable. */
export const parsePopupContent = (params: {rnContent?: unknown}): Record<string, unknown> =>
  typeof params.rnContent === 'string'
    ? parseLaunchParams(params.rnContent)
    : (Object(params.rnContent ?? {}) as Record<string, unknown>)
