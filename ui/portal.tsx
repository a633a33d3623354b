import type {ReactNode} from 'react'
import {LayerPortal} from './LayerPortal'
import {portalElements} from './portalElements'

export type PortalKey = number

export interface Portal {
  /** As a component, shows its children above the screens of its own container while it is mounted. */
  (props: {children?: ReactNode}): ReactNode
  /** Shows an element above the container in front. */
  add(element: ReactNode): PortalKey
  remove(key: PortalKey): void
}

/** Portal to the layer above the screens. */
export const portal: Portal = Object.assign(
  ({children}: {children?: ReactNode}) => <LayerPortal>{children}</LayerPortal>,
  {
    add: (element: ReactNode) => portalElements.add({element}),
    remove: (key: PortalKey) => portalElements.remove([key]),
  },
)
