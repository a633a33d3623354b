import type {ViewProps} from 'react-native'

/**
 * Returns props that label a non-interactive view. As an accessible element, it would be missing from the label of its
 * button or row. As a collapsable view, it wouldn't exist natively.
 */
export const getLabelProps = (name: string): ViewProps => ({'aria-label': name, collapsable: false})
