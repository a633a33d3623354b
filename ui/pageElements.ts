import type {ReactNode} from 'react'
import {createPageList} from './pages'

/** Elements shown above a page by a function call. */
export const pageElements = createPageList<{element: ReactNode}>()
