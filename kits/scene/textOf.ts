import {Children, type ReactNode} from 'react'

/** The text of children that are nothing but text, also where it is written in pieces; else undefined. */
export function textOf(children: ReactNode): string | undefined {
  const parts = Children.toArray(children)
  const isText = parts.length > 0 && parts.every(part => typeof part === 'string' || typeof part === 'number')
  return isText ? parts.join('') : undefined
}
