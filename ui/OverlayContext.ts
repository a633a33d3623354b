import {createContext, type ReactNode} from 'react'
import type {ContainerId} from './containers'

/** Content that a view shows above its screen. */
export interface Layer {
  id: string
  element: ReactNode
  /** Whether the layer is a dialog, sheet or menu. Others leave the screen usable beside them. */
  isOverlay: boolean
  /** False while the layer is closing. The back button no longer applies to it then. */
  isOpen: boolean
  onBack(): void
  /** Called with an error that `element` throws, to be handled by the view that shows the layer. */
  onCrash(error: unknown): void
}

export interface LayerHost {
  container: ContainerId
  /** Adds a layer on top of the others, or updates it if it is already open. */
  put(layer: Layer): void
  remove(id: string): void
}

/** Whether a dialog, sheet or menu is open above the screen. Hints that point at the screen wait until it is closed. */
export const CoveredContext = createContext(false)

/** Host that shows the layers above the screens of a container. */
export const OverlayContext = createContext<LayerHost | undefined>(undefined)
