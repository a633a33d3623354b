import type {ViewProps} from 'react-native'

/** The name of what is only drawn. As an element of its own it would take itself out of the button or row that holds it;
 * a view that has nothing but a name would not be made. */
export const named = (name: string): ViewProps => ({'aria-label': name, collapsable: false})
