import {Post, type SceneRequest} from '../request'

type Options = Pick<SceneRequest, 'reportFlag' | 'supportBigints'>

/** One method of the server as a function. It may answer nothing. */
export const method =
  <Body extends object, Reply>(name: string, options?: Options) =>
  async (data?: Body): Promise<Reply | undefined> => {
    const reply = await Post<Reply | null | undefined>({url: `v1/${name}`, ...(data && {data}), ...options})
    return reply ?? undefined
  }

/** The method's timing is recorded. */
export const timed: Options = {reportFlag: true}

/** What several methods answer: whether it worked. */
export type Done = {result?: boolean}
/** Pages that are asked for with the text of the one before; the first with an empty one. */
export type PageCursor = {transferStr: string; limit: number}
export type PageEnd = {hasMore?: boolean; transferStr?: string}
