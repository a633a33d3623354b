import type {AccessibilityProps} from 'react-native'

/** An iPhone asks for a step by itself. Named, the two would be offered once more, in English. */
export const steps = (step: (by: 1 | -1) => void): AccessibilityProps => ({
  onAccessibilityAction: ({nativeEvent}) => step(nativeEvent.actionName === 'increment' ? 1 : -1),
})
