import type {ViewProps} from 'react-native'

/** In a browser the control is what scrolls: keys turn it there. */
export const adjustable = (control: ViewProps): {frame: ViewProps; content: ViewProps} => ({
  frame: {},
  content: {role: 'slider', ...control},
})
