import type {View} from 'react-native'

export function moveFocus(to: View) {
  const element = to as unknown as HTMLElement
  // A field in it may have taken the focus already.
  if (element.contains(document.activeElement)) return
  element.tabIndex = -1
  element.focus({preventScroll: true})
}
