import type {Likes} from '../core/types'

/** Notes a like, or that it was taken back. The count goes with the flag: the same answer twice counts once. */
export const withLike = <T extends Likes>(product: T, status: 0 | 1): T =>
  (product.enjoyFlag === 1) === (status === 1)
    ? product
    : {...product, enjoyFlag: status, enjoyNum: Math.max(0, (product.enjoyNum ?? 0) + (status ? 1 : -1))}
