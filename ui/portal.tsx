import type {ReactNode} from 'react'
import {LayerPortal} from './LayerPortal'
import {pageElements} from './pageElements'

export type PortalKey = number

export interface Portal {
  /** As a component, shows its children above its own page while it is mounted. */
  (props: {children?: ReactNode}): ReactNode
  /** Shows an element above the page in front. */
  add(element: ReactNode): PortalKey
  remove(key: PortalKey): void
}

/** Portal to the layer above the screens. */
export const portal: Portal = Object.assign(
  ({children}: {children?: ReactNode}) => <LayerPortal>{children}</LayerPortal>,
  {
    add: (element: ReactNode) => pageElements.add({element}),
    remove: (key: PortalKey) => pageElements.remove([key]),
  },
)
