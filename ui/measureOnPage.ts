import type {View} from 'react-native'

export interface PageRect {
  x: number
  y: number
  width: number
  height: number
}

/** Measures a view relative to its page, as the window begins below the status bar on some Android phones. */
export const measureOnPage = (view: View, onMeasured: (place: PageRect) => void): void =>
  view.measure((_x, _y, width, height, x, y) => onMeasured({x, y, width, height}))
