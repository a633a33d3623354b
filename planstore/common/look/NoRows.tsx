import type {ReactNode} from 'react'
import type {PagedList} from '../../core/lists/usePages'
import {NoNetwork} from '../NoNetwork'
import {Waiting} from './Waiting'

interface NoRowsProps {
  list: Pick<PagedList<unknown>, 'known' | 'failed' | 'reload'>
  /** Says that there are none. */
  children: ReactNode
}

/** In place of a paged list's rows: they are on their way, or were lost and can be asked for again, or there are none. */
export function NoRows({list: {known, failed, reload}, children}: NoRowsProps) {
  if (known) return children
  return failed ? <NoNetwork onRefresh={() => void reload()} /> : <Waiting />
}
