import {useEffect, useState} from 'react'
import {createRaceGuard, type RaceGuard} from './createRaceGuard'

/**
 * Like `createRaceGuard`, but requests that are still running when the component unmounts no longer count as the
 * latest. Later ones do, which `useOpenPlan` relies on.
 */
export function useRaceGuard(): RaceGuard {
  const [startRequest] = useState(createRaceGuard)
  useEffect(() => {
    // No request is sent here, but starting one outdates those before it.
    return () => void startRequest()
  }, [startRequest])
  return startRequest
}
