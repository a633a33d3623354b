import type {Phone} from '../createPhone'
import type {Fields} from '../types'
import type {Camera} from './cameras'

/** Where a view stands on the phone's screen, which is 390 points wide and 844 high. */
export interface Place {
  left: number
  top: number
  width: number
  height: number
}

/** A view of a plug-in that the app opens on one of its pages. */
export interface PlacedView {
  module: string
  component: string
  /** Without one it is a pop-up, over the whole phone. */
  place?: Place
  /** Its launch parameters, beside the ids of the camera. */
  params?: Fields
}

/** A page of the app itself that holds views of plug-ins. */
export interface AppPage {
  title: string
  /** What the person can turn the page to; it begins with the first. */
  cameras?: Camera[]
  /** Later ones lie over earlier ones. */
  views: PlacedView[]
  /** What the person can do there, by label. The buttons stand at the foot of the page. */
  buttons?: Record<string, (phone: Phone, camera?: Camera) => void>
}

/** A strip from edge to edge. */
export const fullWidth = (top: number, height: number): Place => ({left: 0, top, width: 390, height})
