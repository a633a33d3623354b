import type {Phone} from '../createPhone'
import type {Fields} from '../types'
import type {Camera} from './cameras'

/** Position and size of a view on the phone's screen, which is 390 points wide and 844 points high. */
export interface Place {
  left: number
  top: number
  width: number
  height: number
}

/** A plug-in's view that the host app opens on one of its pages. */
export interface PlacedView {
  module: string
  component: string
  /** If undefined, the view is a popup that covers the whole screen. */
  place?: Place
  /** Launch parameters of the view, in addition to the IDs of the camera. */
  params?: Fields
}

/** A page of the host app that contains views of plug-ins. */
export interface AppPage {
  title: string
  /** Cameras that the user can switch the page to. The first one is selected initially. */
  cameras?: Camera[]
  /** Views from bottom to top. */
  views: PlacedView[]
  /** Actions of the buttons at the bottom of the page, keyed by label. */
  buttons?: Record<string, (phone: Phone, camera?: Camera) => void>
}

/** Returns the place of a view that spans the full width of the screen. */
export const fullWidth = (top: number, height: number): Place => ({left: 0, top, width: 390, height})
