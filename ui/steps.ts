import type {AccessibilityProps} from 'react-native'

/** Lets a screen reader set a control, a step forwards or back at a time. */
export const steps = (step: (by: 1 | -1) => void): AccessibilityProps => ({
  accessibilityActions: [{name: 'increment'}, {name: 'decrement'}],
  onAccessibilityAction: ({nativeEvent}) => step(nativeEvent.actionName === 'increment' ? 1 : -1),
})
