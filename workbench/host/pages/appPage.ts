import type {Phone} from '../createPhone'
import type {Fields} from '../types'
import type {Camera} from './cameras'

/** Position and size of a view on the phone's screen, which is 390 points wide and 844 points high. */
export interface ViewRect {
  left: number
  top: number
  width: number
  height: number
}

/** A plug-in's view that the host app opens on one of its pages. */
export interface EmbeddedView {
  module: string
  component: string
  /** If undefined, the view is a popup that covers the whole screen. */
  place?: ViewRect
  /** Launch parameters of the view, in addition to the IDs of the camera. */
  params?: Fields
}

/** A page of the host app that contains views of plug-ins. */
export interface AppPage {
  title: string
  /** Cameras that the user can switch the page to. The first one is selected initially. */
  cameras?: Camera[]
  /** Views in stacking order, with the front one last. */
  views: EmbeddedView[]
  /** Actions of the buttons at the bottom of the page, keyed by label. */
  buttons?: Record<string, (phone: Phone, camera?: Camera) => void>
}

/** Width in points that is larger than any screen. */
const FULL_WIDTH = 10_000

/** Returns the place of a view that is as wide as the screen, where all views end at the latest. */
export const getFullWidthRect = (top: number, height: number): ViewRect => ({left: 0, top, width: FULL_WIDTH, height})
