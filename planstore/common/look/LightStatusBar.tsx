import {StatusBar} from '@app/runtime/phone/StatusBar'
import {useIsFocused} from '@react-navigation/native'

/** Makes the status bar's text white while the screen has focus. For screens with a dark header. */
export function LightStatusBar() {
  const isFocused = useIsFocused()
  return isFocused && <StatusBar barStyle="light-content" />
}
