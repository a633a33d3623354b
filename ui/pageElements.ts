import type {ReactNode} from 'react'
import {createPageList} from './pages'

/** Elements that `portal.add` shows above a page. */
export const pageElements = createPageList<{element: ReactNode}>()
