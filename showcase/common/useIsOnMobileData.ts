import {useEffect, useState} from 'react'
import {subscribeToNetwork} from './subscribeToNetwork'

/** Whether the phone is on mobile data. False until the connection type is known. */
export function useIsOnMobileData(): boolean {
  const [isMobile, setMobile] = useState(false)
  useEffect(() => subscribeToNetwork(({type}) => setMobile(type === 'cellular')), [])
  return isMobile
}
