import type {ViewProps} from 'react-native'

/** In browsers, the scrollable content is the control, as the keyboard scrolls it. */
export const adjustable = (control: ViewProps): {frame: ViewProps; content: ViewProps} => ({
  frame: {},
  content: {role: 'slider', ...control},
})
