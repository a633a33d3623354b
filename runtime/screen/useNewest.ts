import {useEffect, useState} from 'react'
import {newestOnly} from './newestOnly'

/** `newestOnly` for a component: after unmounting, no request counts as the latest. */
export function useNewest(): () => () => boolean {
  const [begin] = useState(newestOnly)
  useEffect(() => () => void begin(), [begin])
  return begin
}
