import {createContext, type Ref, use} from 'react'
import {View, type ViewProps} from 'react-native'

interface HiddenProps extends Omit<ViewProps, 'aria-hidden'> {
  when?: boolean
  ref?: Ref<View> | undefined
}

/** Whether a control lies in something hidden: then no key leads to it either. */
export const HiddenContext = createContext(false)

/** Holds what is out of sight, or only drawn: a screen reader passes it over. */
export function Hidden({when = true, ...view}: HiddenProps) {
  const isHidden = use(HiddenContext) || when
  return (
    <HiddenContext value={isHidden}>
      <View {...view} aria-hidden={when} />
    </HiddenContext>
  )
}
