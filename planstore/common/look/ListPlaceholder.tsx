import type {ReactNode} from 'react'
import type {PagedList} from '../../core/lists/usePagedList'
import {NoNetwork} from '../NoNetwork'
import {ListSpinner} from './ListSpinner'

interface ListPlaceholderProps {
  list: Pick<PagedList<unknown>, 'isLoaded' | 'failed' | 'reload'>
  /** Shown if the list is empty. */
  children: ReactNode
}

/**
 * Replacement for the rows of a paged list: a spinner while the list loads, an error with a retry button if that fails,
 * or `children` if the list is empty.
 */
export function ListPlaceholder({list: {isLoaded, failed, reload}, children}: ListPlaceholderProps) {
  if (isLoaded) return children
  return failed ? <NoNetwork onRefresh={() => void reload()} /> : <ListSpinner />
}
