import {createContext, use} from 'react'
import type {AccessibilityProps} from 'react-native'

/** Action on a row besides tapping it, such as moving or deleting it. */
export interface RowAction {
  label: string
  onPress(): void
}

/** Actions of the surrounding row. Screen readers offer them on each of its elements, in place of a swipe or drag. */
export const RowActionsContext = createContext<readonly RowAction[]>([])

const noProps = {}

/** Returns the row's actions as accessibility props, for all components that a screen reader can focus. */
export function useRowActionProps(): Pick<AccessibilityProps, 'accessibilityActions' | 'onAccessibilityAction'> {
  const actions = use(RowActionsContext)
  if (actions.length === 0) return noProps
  return {
    accessibilityActions: actions.map(({label}) => ({name: label, label})),
    onAccessibilityAction: ({nativeEvent}) => actions.find(({label}) => label === nativeEvent.actionName)?.onPress(),
  }
}
