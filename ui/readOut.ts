import {AccessibilityInfo} from 'react-native'

/** Has a screen reader say what nothing on the page tells it by itself. */
export const readOut = (text: string): void => AccessibilityInfo.announceForAccessibility(text)
