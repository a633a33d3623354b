import type {GestureResponderEvent} from 'react-native'

/** Returns the touch with the ID `finger`, if the event is about it. Phones report every finger on the screen. */
export const findTouch = (finger: string, {nativeEvent}: GestureResponderEvent) =>
  nativeEvent.changedTouches.find(({identifier}) => identifier === finger)
