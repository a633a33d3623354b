import {AccessibilityInfo, type View} from 'react-native'

/** Takes a screen reader to what has come to lie on top: the one that it read is hidden now. */
export const moveFocus = (to: View): void => AccessibilityInfo.sendAccessibilityEvent(to, 'focus')
