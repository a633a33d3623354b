import type {TextStyle} from 'react-native'

/** Phones begin a text where its parent begins. */
export const parentStart: TextStyle | undefined = undefined
