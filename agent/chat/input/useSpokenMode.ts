import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {storage} from '../../core/storage'

const KEY = 'inputType'

/**
 * Returns whether the input bar takes speech instead of text, and a function to change that. The choice exists only in
 * the mainland edition and is stored on the phone.
 */
export function useSpokenMode(): [isSpoken: boolean, choose: (isSpoken: boolean) => void] {
  const [isSpoken, setSpoken] = useState(false)
  useEffect(() => {
    if (!isMainland()) return
    storage
      .get(KEY)
      .then(kept => setSpoken(kept === 'voice'))
      .catch(reportError)
  }, [])
  function choose(isSpoken: boolean) {
    setSpoken(isSpoken)
    storage.save(KEY, isSpoken ? 'voice' : 'text').catch(reportError)
  }
  return [isSpoken, choose]
}
