import type {ReactNode} from 'react'
import type {PagedList} from '../../core/lists/usePages'
import {NoNetwork} from '../NoNetwork'
import {Waiting} from './Waiting'

interface NoRowsProps {
  list: Pick<PagedList<unknown>, 'known' | 'failed' | 'reload'>
  /** Shown if the list is empty. */
  children: ReactNode
}

/**
 * Replaces the rows of a paged list: with a spinner while it loads, an error with a retry button if that failed, or
 * `children` if it is empty.
 */
export function NoRows({list: {known, failed, reload}, children}: NoRowsProps) {
  if (known) return children
  return failed ? <NoNetwork onRefresh={() => void reload()} /> : <Waiting />
}
