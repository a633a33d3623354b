import {useEffect, useEffectEvent} from 'react'

/** Calls `onMount` once, after the component's first render. */
export function useOnMount(onMount: () => void): void {
  const mounted = useEffectEvent(onMount)
  useEffect(() => {
    mounted()
  }, [])
}
