import type {View} from 'react-native'

export function moveFocus(to: View) {
  const element = to as unknown as HTMLElement
  // A text field inside may already have the focus, and must keep it.
  if (element.contains(document.activeElement)) return
  element.tabIndex = -1
  element.focus({preventScroll: true})
}
