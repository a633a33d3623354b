import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {storage} from '../../core/storage'

const KEY = 'inputType'

/**
 * Returns whether the input bar is in speech mode, and a function to change that. The mode exists only in the mainland
 * edition and is stored on the phone.
 */
export function useSpeechMode(): [isSpeechMode: boolean, changeSpeechMode: (isSpeechMode: boolean) => void] {
  const [isSpeechMode, setSpeechMode] = useState(false)
  useEffect(() => {
    if (!isMainland()) return
    storage
      .get(KEY)
      .then(stored => setSpeechMode(stored === 'voice'))
      .catch(reportError)
  }, [])
  function changeSpeechMode(isSpeechMode: boolean) {
    setSpeechMode(isSpeechMode)
    storage.save(KEY, isSpeechMode ? 'voice' : 'text').catch(reportError)
  }
  return [isSpeechMode, changeSpeechMode]
}
