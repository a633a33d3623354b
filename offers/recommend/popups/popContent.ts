import {readLaunchText} from '@app/runtime/plugin/launch'

/** What the app's server says of a pop-up; unreadable text says nothing. */
export const popContent = (params: {rnContent?: unknown}): Record<string, unknown> =>
  typeof params.rnContent === 'string'
    ? readLaunchText(params.rnContent)
    : (Object(params.rnContent ?? {}) as Record<string, unknown>)
