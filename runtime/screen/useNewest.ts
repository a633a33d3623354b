import {useEffect, useState} from 'react'
import {newestOnly} from './newestOnly'

/** `newestOnly` for a view: once it is gone, no answer counts any more. */
export function useNewest(): () => () => boolean {
  const [begin] = useState(newestOnly)
  useEffect(() => () => void begin(), [begin])
  return begin
}
