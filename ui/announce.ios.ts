import {AccessibilityInfo} from 'react-native'

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text)
