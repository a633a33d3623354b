import type {ReactNode} from 'react'

/** Whether there is anything to render: an element, or a string or array that isn't empty. */
export const isPresent = (part: ReactNode | readonly unknown[]): boolean =>
  typeof part === 'string' || Array.isArray(part) ? part.length > 0 : Boolean(part) && typeof part === 'object'
