import {reportError} from '@app/runtime/errors/reportError'
import {createRaceGuard, type RaceGuard} from '@app/runtime/screen/createRaceGuard'
import {useEffect, useRef, useState} from 'react'

/**
 * Collects the responses to a screen's parallel requests. If a request is repeated, only its latest response is used.
 */
export function useParallelRequests<Data extends object>(getInitialData: () => Data) {
  const [data, setData] = useState(getInitialData)
  const raceGuards = useRef<Record<string, RaceGuard>>({})
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  const update = (fields: Partial<Data>) => setData(previous => ({...previous, ...fields}))

  /** Sends a request and adds its response to the data. If it fails, the previous data stays. */
  async function request(name: string, fetchFields: () => Promise<Partial<Data>>): Promise<void> {
    const startRequest = raceGuards.current[name] ?? createRaceGuard()
    raceGuards.current[name] = startRequest
    const isNewest = startRequest()
    const updateIfNewest = (fields: Partial<Data>) => {
      if (isMounted.current && isNewest()) update(fields)
    }
    try {
      const fields = await fetchFields()
      updateIfNewest(fields)
    } catch (failure) {
      reportError(failure)
    }
  }

  return {data, update, request}
}
