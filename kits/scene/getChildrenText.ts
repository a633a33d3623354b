import {Children, type ReactNode} from 'react'

/** Returns the children as one string, or undefined if there are none or any of them isn't a string or number. */
export function getChildrenText(children: ReactNode): string | undefined {
  const parts = Children.toArray(children)
  const isText = parts.length > 0 && parts.every(part => typeof part === 'string' || typeof part === 'number')
  return isText ? parts.join('') : undefined
}
