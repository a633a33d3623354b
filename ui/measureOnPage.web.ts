import type {View} from 'react-native'
import type {PageRect} from './measureOnPage'

/** In browsers, the page fills the window, so positions in both are the same. */
export const measureOnPage = (view: View, onMeasured: (place: PageRect) => void): void =>
  view.measureInWindow((x, y, width, height) => onMeasured({x, y, width, height}))
