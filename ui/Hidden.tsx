import {createContext, type Ref, use} from 'react'
import {View, type ViewProps} from 'react-native'

interface HiddenProps extends Omit<ViewProps, 'aria-hidden'> {
  when?: boolean
  ref?: Ref<View> | undefined
}

/** Whether a control is inside a hidden view. If so, it can't be focused with the keyboard either. */
export const HiddenContext = createContext(false)

/** Hides its children from screen readers, for content that is out of sight or purely decorative. */
export function Hidden({when = true, ...view}: HiddenProps) {
  const isHidden = use(HiddenContext) || when
  return (
    <HiddenContext value={isHidden}>
      <View {...view} aria-hidden={when} />
    </HiddenContext>
  )
}
