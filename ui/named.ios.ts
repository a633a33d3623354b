import type {ViewProps} from 'react-native'

/** An iPhone reads no name but that of an element; within a button or a row it is part of that. */
export const named = (name: string): ViewProps => ({'aria-label': name, accessible: true})
