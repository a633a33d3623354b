import {StatusBar} from '@app/runtime/phone/StatusBar'
import {useIsFocused} from '@react-navigation/native'

/** Lets the phone's clock be read on a page with a dark head, while that is in front. */
export function WhiteClock() {
  const isFocused = useIsFocused()
  return isFocused && <StatusBar barStyle="light-content" />
}
