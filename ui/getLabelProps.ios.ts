import type {ViewProps} from 'react-native'

/** iOS only reads the labels of accessible elements. Inside a button or row, the label becomes part of its text. */
export const getLabelProps = (name: string): ViewProps => ({'aria-label': name, accessible: true})
