import type {ViewProps} from 'react-native'

/** In browsers, the scrollable content is the control, as the keyboard scrolls it. */
export const getAdjustableProps = (control: ViewProps): {frame: ViewProps; content: ViewProps} => ({
  frame: {},
  content: {role: 'slider', ...control},
})
