import type {ReactNode} from 'react'
import {createContainerItems} from './containers'

/** Elements that a function call shows above the screens, such as `showOverlay`. */
export const portalElements = createContainerItems<{element: ReactNode}>()
