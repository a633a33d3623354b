import type {ReactNode} from 'react'

/** Whether there is anything to render: an element, or a string or array that isn't empty. */
export function isPresent(part: ReactNode | readonly unknown[]): boolean {
  if (typeof part === 'string' || Array.isArray(part)) return part.length > 0
  return typeof part === 'object' && part !== null
}
