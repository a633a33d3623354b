import type {CallOptions} from '@app/services/base/createServiceRequests'
import {Post} from '../request'

/**
 * Creates a function that calls a server method, like `method`. On each call, it adds the extra fields, which override
 * the caller's.
 */
export const methodWith =
  <Body extends object, Reply>(name: string, getExtraFields: () => object, send = Post) =>
  (fields?: Body, options?: CallOptions): Promise<Reply> =>
    send<Reply>(`/${name}`, {...fields, ...getExtraFields()}, options)
