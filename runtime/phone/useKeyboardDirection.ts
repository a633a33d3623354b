import {useEffect, useEffectEvent} from 'react'
import {Keyboard, NativeModules} from 'react-native'
import {reportError} from '../errors/reportError'

const isKeyboardRightToLeft = async (): Promise<boolean> =>
  (await NativeModules.SBSystem?.getInputLanguageLayoutDirection()) === '1'

/**
 * Reports whether the keyboard's language is written from right to left, each time the keyboard appears or disappears.
 */
export function useKeyboardDirection(onDirection: (isRightToLeft: boolean) => void): void {
  const ask = useEffectEvent(async () => {
    try {
      onDirection(await isKeyboardRightToLeft())
    } catch (failure) {
      reportError(failure)
    }
  })
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => ask()),
      Keyboard.addListener('keyboardDidHide', () => ask()),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
}
