import {useEffect} from 'react'
import {StatusBar} from 'react-native'
import type {BarStyleProviderProps} from './StatusBar'

/** Sets the text color of the phone's status bar for the page inside. */
export function BarStyleProvider({barStyle, isShown, children}: BarStyleProviderProps) {
  useEffect(() => {
    if (isShown) StatusBar.setBarStyle(barStyle)
  }, [barStyle, isShown])
  return children
}
