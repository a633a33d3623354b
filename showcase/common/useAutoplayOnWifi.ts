import {useEffect, useEffectEvent} from 'react'
import {subscribeToNetwork} from './subscribeToNetwork'

/**
 * Autoplays a video once `mayStart` is true and the phone is on Wi-Fi, and again whenever the phone switches back to
 * Wi-Fi.
 */
export function useAutoplayOnWifi(mayStart: boolean, start: () => void): void {
  const autoplay = useEffectEvent(start)
  useEffect(() => {
    if (!mayStart) return
    let wasWifi = false
    // Called with the current state first, so the video also starts if the phone is already on Wi-Fi.
    return subscribeToNetwork(({type}) => {
      const isWifi = type === 'wifi'
      if (isWifi && !wasWifi) autoplay()
      wasWifi = isWifi
    })
  }, [mayStart])
}
