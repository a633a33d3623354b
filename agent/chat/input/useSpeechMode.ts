import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {storage} from '../../core/storage'

const KEY = 'inputType'

/**
 * Returns whether the input bar is in speech mode, and a function to change that. The mode exists only in the mainland
 * edition and is stored on the phone.
 */
export function useSpeechMode(): [isSpoken: boolean, choose: (isSpeechMode: boolean) => void] {
  const [isSpeechMode, setSpoken] = useState(false)
  useEffect(() => {
    if (!isMainland()) return
    storage
      .get(KEY)
      .then(stored => setSpoken(stored === 'voice'))
      .catch(reportError)
  }, [])
  function choose(isSpeechMode: boolean) {
    setSpoken(isSpeechMode)
    storage.save(KEY, isSpeechMode ? 'voice' : 'text').catch(reportError)
  }
  return [isSpeechMode, choose]
}
