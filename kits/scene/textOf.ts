import {Children, type ReactNode} from 'react'

/** Returns the joined text of children that are only strings and numbers, otherwise undefined. */
export function textOf(children: ReactNode): string | undefined {
  const parts = Children.toArray(children)
  const isText = parts.length > 0 && parts.every(part => typeof part === 'string' || typeof part === 'number')
  return isText ? parts.join('') : undefined
}
