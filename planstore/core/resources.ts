import {toRecord} from '@app/runtime/parse/toRecord'
import type {PromotionResource} from './models/app'

/** Parses the server's map of images, colors and texts into a list, in the same order. */
export const parsePromotionResources = (resourceMap: unknown): PromotionResource[] =>
  Object.entries(toRecord(resourceMap) ?? {}).map(([protocolKey, value]) => {
    if (typeof value === 'string') return {protocolKey, url: value}
    return {protocolKey, ...toRecord(value)}
  })

/** Returns the first resource whose key starts with the prefix. The rest of the key identifies the promotion. */
export const promotionResource = (
  resources: readonly PromotionResource[] | undefined,
  prefix: string,
): PromotionResource | undefined => resources?.find(({protocolKey}) => String(protocolKey).startsWith(prefix))

/** Returns the color of the resource that `promotionResource` finds, if it has one. */
export function getPromotionColor(
  resources: readonly PromotionResource[] | undefined,
  prefix: string,
): string | undefined {
  const color = promotionResource(resources, prefix)?.color
  return color ? String(color) : undefined
}
