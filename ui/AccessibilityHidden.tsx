import {createContext, type Ref, use} from 'react'
import {View, type ViewProps} from 'react-native'

interface AccessibilityHiddenProps extends Omit<ViewProps, 'aria-hidden'> {
  when?: boolean
  ref?: Ref<View> | undefined
}

/** Whether a control is inside a hidden view. If so, it can't be focused with the keyboard either. */
export const AccessibilityHiddenContext = createContext(false)

/** Hides its children from screen readers, for content that is out of sight or purely decorative. */
export function AccessibilityHidden({when = true, ...view}: AccessibilityHiddenProps) {
  const isHidden = use(AccessibilityHiddenContext) || when
  return (
    <AccessibilityHiddenContext value={isHidden}>
      <View {...view} aria-hidden={when} />
    </AccessibilityHiddenContext>
  )
}
