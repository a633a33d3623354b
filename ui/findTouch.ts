import type {GestureResponderEvent} from 'react-native'

/** Returns the touch with this ID, if the event is about it. Phones report every finger on the screen. */
export const findTouch = (touchId: string, {nativeEvent}: GestureResponderEvent) =>
  nativeEvent.changedTouches.find(({identifier}) => identifier === touchId)
