import {createContext, use} from 'react'
import type {AccessibilityProps} from 'react-native'

/** What can be done with a row besides pressing it. */
export interface RowAction {
  label: string
  onPress(): void
}

/** Phones offer these wherever a screen reader stands in the row, in place of a swipe or a drag. */
export const RowActions = createContext<readonly RowAction[]>([])

const none = {}

/** For whatever a screen reader can stand on. */
export function useRowActions(): Pick<AccessibilityProps, 'accessibilityActions' | 'onAccessibilityAction'> {
  const actions = use(RowActions)
  if (actions.length === 0) return none
  return {
    accessibilityActions: actions.map(({label}) => ({name: label, label})),
    onAccessibilityAction: ({nativeEvent}) => actions.find(({label}) => label === nativeEvent.actionName)?.onPress(),
  }
}
