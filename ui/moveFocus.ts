import {AccessibilityInfo, type View} from 'react-native'

/** Moves the screen reader's focus to the topmost layer, as the one that had it is hidden now. */
export const moveFocus = (to: View): void => AccessibilityInfo.sendAccessibilityEvent(to, 'focus')
