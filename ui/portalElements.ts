import type {ReactNode} from 'react'
import {createContainerItems} from './containers'

/** Elements that `portal.add` shows above the screens. */
export const portalElements = createContainerItems<{element: ReactNode}>()
