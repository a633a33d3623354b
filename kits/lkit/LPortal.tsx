import {LayerPortal} from '@app/ui/LayerPortal'
import {portalElements} from '@app/ui/portalElements'
import type {ReactNode} from 'react'

/** Shows its children above the screens of its own container while it is mounted. */
const Portal = ({children}: {children?: ReactNode}) => <LayerPortal>{children}</LayerPortal>

export const LPortal = Object.assign(Portal, {
  /** Shows an element above the container in front. Returns the key to pass to `remove`. */
  add: (element: ReactNode): number => portalElements.add({element}),
  remove: (key: number): void => portalElements.remove([key]),
})
