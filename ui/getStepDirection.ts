import type {AccessibilityActionEvent} from 'react-native'

/** Returns 1 if a screen reader increases a control's value, or -1 if it decreases it. */
export const getStepDirection = ({nativeEvent}: AccessibilityActionEvent): 1 | -1 =>
  nativeEvent.actionName === 'increment' ? 1 : -1
