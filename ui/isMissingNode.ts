import type {ReactNode} from 'react'

/** Whether a prop holds no content, as with `hasError && <ErrorView />`. An empty string is content. */
export const isMissingNode = (node: ReactNode): boolean => node === undefined || node === null || node === false
