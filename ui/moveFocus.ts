import {AccessibilityInfo, type View} from 'react-native'

/** Moves the screen reader's focus to a view, for example when a new layer hides the one that had it. */
export const moveFocus = (to: View): void => AccessibilityInfo.sendAccessibilityEvent(to, 'focus')
