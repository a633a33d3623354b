import type {AccessibilityActionEvent, AccessibilityActionInfo} from 'react-native'

/** With these a screen reader sets a control, a step at a time. */
export const stepActions: readonly AccessibilityActionInfo[] = [{name: 'increment'}, {name: 'decrement'}]

/** Forwards or back. */
export const stepOf = ({nativeEvent}: AccessibilityActionEvent): 1 | -1 =>
  nativeEvent.actionName === 'increment' ? 1 : -1
