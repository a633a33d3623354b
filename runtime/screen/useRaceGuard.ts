import {useEffect, useState} from 'react'
import {createRaceGuard} from './createRaceGuard'

/** Like `createRaceGuard`, but no request counts as the latest after the component has unmounted. */
export function useRaceGuard(): () => () => boolean {
  const [beginRequest] = useState(createRaceGuard)
  useEffect(() => () => void beginRequest(), [beginRequest])
  return beginRequest
}
