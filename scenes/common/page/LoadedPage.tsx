import type {ReactNode} from 'react'
import {PagePlaceholder, type PagePlaceholderProps} from './PagePlaceholder'
import {TitledPage, type TitledPageProps} from './TitledPage'

export interface LoadedPageProps extends Omit<TitledPageProps, 'loading' | 'extendsToBottom'> {
  load: PagePlaceholderProps['load']
  hasRows: boolean
  /** Whether to show the loading indicator even though the rows are loaded. */
  isBusy?: boolean
  /** Content above the rows, which is always visible. */
  header?: ReactNode
  placeholder: Omit<PagePlaceholderProps, 'load'>
}

/** `TitledPage` for rows that are loaded first. Until there are any, a placeholder replaces them and the button. */
export function LoadedPage({
  load,
  hasRows,
  isBusy = false,
  header,
  placeholder,
  confirm,
  children,
  ...page
}: LoadedPageProps) {
  const isLoading = load.status === 'loading' && !hasRows
  return (
    <TitledPage
      {...page}
      loading={isBusy || isLoading}
      confirm={hasRows ? confirm : undefined}
      extendsToBottom={!hasRows}
    >
      {header}
      {hasRows ? children : <PagePlaceholder load={load} {...placeholder} />}
    </TitledPage>
  )
}
