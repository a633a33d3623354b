import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {Keyboard} from 'react-native'
import {storage} from '../../core/storage'
import {useKeyboard} from './useKeyboard'

const STORAGE_KEY = 'inputType'

/** Returns whether the input bar is in speech mode, which is stored on the phone and ends when the keyboard opens. */
export function useSpeechMode() {
  const [isSpeechMode, setSpeechMode] = useState(false)
  useOnMount(() => {
    storage
      .get(STORAGE_KEY)
      .then(stored => setSpeechMode(stored === 'voice'))
      .catch(reportError)
  })
  function saveSpeechMode(isSpeechMode: boolean) {
    setSpeechMode(isSpeechMode)
    storage.save(STORAGE_KEY, isSpeechMode ? 'voice' : 'text').catch(reportError)
  }
  useKeyboard({
    onShow() {
      if (isSpeechMode) saveSpeechMode(false)
    },
  })
  return {
    isSpeechMode,
    changeSpeechMode(isSpeechMode: boolean) {
      saveSpeechMode(isSpeechMode)
      Keyboard.dismiss()
    },
  }
}
