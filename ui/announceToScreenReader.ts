import {AccessibilityInfo} from 'react-native'

/** Makes screen readers announce a text that they wouldn't read by themselves. */
export const announceToScreenReader = (text: string): void => AccessibilityInfo.announceForAccessibility(text)
