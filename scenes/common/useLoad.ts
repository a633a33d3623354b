import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'

interface Options {
  /** A failure shows so many milliseconds late, so that a second try doesn't flicker. */
  failAfter?: number
}

export interface Load<T> {
  status: 'loading' | 'ready' | 'failed'
  /** What was last read; a later failure leaves it. */
  data?: T | undefined
  reload(): Promise<void>
}

/** Reads when the screen opens and whenever it is asked to; a new load takes the place of one that still runs. */
export function useLoad<T>(read: () => Promise<T>, {failAfter = 1000}: Options = {}): Load<T> {
  const [load, setLoad] = useState<Omit<Load<T>, 'reload'>>({status: 'loading'})
  const latest = useRef(0)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  async function reload() {
    const load = ++latest.current
    clearTimeout(timer.current)
    setLoad(({data}) => ({status: 'loading', data}))
    try {
      const data = await read()
      if (load === latest.current) setLoad({status: 'ready', data})
    } catch (failure) {
      reportError(failure)
      if (load !== latest.current) return
      timer.current = setTimeout(() => setLoad(({data}) => ({status: 'failed', data})), failAfter)
    }
  }

  const start = useEffectEvent(reload)
  useEffect(() => {
    void start()
    return () => {
      latest.current++
      clearTimeout(timer.current)
    }
  }, [])
  return {...load, reload}
}
