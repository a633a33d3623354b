import type {ViewProps} from 'react-native'

/**
 * Returns props that label a view that isn't a control, such as an image. On Android, `accessible` would exclude its
 * label from that of the button or row around it, and a collapsable view may not exist natively.
 */
export const getLabelProps = (name: string): ViewProps => ({'aria-label': name, collapsable: false})
