import {useEffect, useState} from 'react'
import {createRaceGuard} from './createRaceGuard'

/**
 * Like `createRaceGuard`, but requests that are still running when the component unmounts no longer count as the latest.
 * Later ones do, which `usePayResult` relies on.
 */
export function useRaceGuard(): () => () => boolean {
  const [beginRequest] = useState(createRaceGuard)
  useEffect(() => () => void beginRequest(), [beginRequest])
  return beginRequest
}
