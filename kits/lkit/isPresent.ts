import type {ReactNode} from 'react'

/** An element, a text or a list takes room only when it holds something. */
export const isPresent = (part: ReactNode | readonly unknown[]): boolean =>
  typeof part === 'string' || Array.isArray(part) ? part.length > 0 : Boolean(part) && typeof part === 'object'
