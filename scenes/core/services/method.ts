import {Post, type SceneRequest} from '../request'

type Options = Pick<SceneRequest, 'reportFlag' | 'supportBigints'>

/** Creates a function that calls a server method. It resolves with undefined if the response has no data. */
export const method =
  <Body extends object, Reply>(name: string, options?: Options) =>
  async (data?: Body, signal?: AbortSignal): Promise<Reply | undefined> => {
    const reply = await Post<Reply | null | undefined>({url: `v1/${name}`, data, signal, ...options})
    return reply ?? undefined
  }

/** Options for methods whose timing is reported. */
export const timedOptions: Options = {reportFlag: true}

/** Response of methods that only return whether they succeeded. */
export type SuccessReply = {result?: boolean}
/** Parameters for fetching a page. `transferStr` comes from the previous page and is empty for the first one. */
export type PageCursor = {transferStr: string; limit: number}
export type PageInfo = {hasMore?: boolean; transferStr?: string}
