import {recordOf} from '@app/runtime/read/recordOf'
import type {PromotionResource} from './models/app'

/** The server's map of pictures, colours and texts as a list, in its order. */
export const readPromotionResources = (resourceMap: unknown): PromotionResource[] =>
  Object.entries(recordOf(resourceMap) ?? {}).map(([protocolKey, value]) => ({
    protocolKey,
    ...(typeof value === 'string' ? {url: value} : recordOf(value)),
  }))

/** The first resource whose key begins like that: the rest of a key names the promotion. */
export const promotionResource = (
  resources: readonly PromotionResource[] | undefined,
  prefix: string,
): PromotionResource | undefined => resources?.find(({protocolKey}) => String(protocolKey).startsWith(prefix))
