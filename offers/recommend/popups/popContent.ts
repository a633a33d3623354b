import {readLaunchText} from '@app/runtime/plugin/launch'

/** Parses the popup content that the host passes on from the server. Returns an empty object if it is unreadable. */
export const popContent = (params: {rnContent?: unknown}): Record<string, unknown> =>
  typeof params.rnContent === 'string'
    ? readLaunchText(params.rnContent)
    : (Object(params.rnContent ?? {}) as Record<string, unknown>)
