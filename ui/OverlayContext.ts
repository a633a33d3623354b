import {createContext, type ReactNode} from 'react'
import type {PageKey} from './pages'

/** What a view shows above its page. */
export interface Layer {
  id: string
  element: ReactNode
  /** A dialog, a sheet or a menu; else it lies in the page and lets touches through beside it. */
  isOverlay: boolean
  /** false: it only moves out of sight, and the phone's back key no longer means it. */
  isOpen: boolean
  onBack(): void
  /** Told of a crash in the element, which belongs to the view that shows it. */
  onCrash(error: unknown): void
}

export interface LayerHost {
  page: PageKey
  /** Shows a layer above those that are there, or anew with other content. */
  put(layer: Layer): void
  remove(id: string): void
}

/** Whether a dialog, a sheet or a menu is open above the page: what points at things on it waits for that. */
export const CoveredContext = createContext(false)

/** Where the views of a page show what lies above it. */
export const OverlayContext = createContext<LayerHost | undefined>(undefined)
