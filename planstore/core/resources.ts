import {recordOf} from '@app/runtime/read/recordOf'
import type {PromotionResource} from './models/app'

/** Parses the server's map of images, colors and texts into a list, in the same order. */
export const readPromotionResources = (resourceMap: unknown): PromotionResource[] =>
  Object.entries(recordOf(resourceMap) ?? {}).map(([protocolKey, value]) => ({
    protocolKey,
    ...(typeof value === 'string' ? {url: value} : recordOf(value)),
  }))

/** Returns the first resource whose key starts with the prefix. The rest of the key identifies the promotion. */
export const promotionResource = (
  resources: readonly PromotionResource[] | undefined,
  prefix: string,
): PromotionResource | undefined => resources?.find(({protocolKey}) => String(protocolKey).startsWith(prefix))
