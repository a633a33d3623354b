import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {storage} from '../../core/storage'

const KEY = 'inputType'

/** Whether the bar takes speech in place of typed text. The phone keeps the choice, which only the mainland has. */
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
