import {reportError} from '@app/runtime/errors/reportError'
import {createRaceGuard} from '@app/runtime/screen/createRaceGuard'
import {useEffect, useRef, useState} from 'react'

/**
 * Collects the responses to a screen's parallel requests. If a request is repeated, only its latest response is used.
 */
export function useParallelRequests<A extends object>(getInitialAnswers: () => A) {
  const [answers, setAnswers] = useState(getInitialAnswers)
  const raceGuards = useRef<Record<string, () => () => boolean>>({})
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const update = (fields: Partial<A>) => setAnswers(known => ({...known, ...fields}))

  /** Sends a request and returns whether it succeeded. If it fails, the previous data stays. */
  async function request(name: string, question: () => Promise<Partial<A>>): Promise<boolean> {
    const startRequest = raceGuards.current[name] ?? createRaceGuard()
    raceGuards.current[name] = startRequest
    const isNewest = startRequest()
    const show = (fields: Partial<A>) => {
      if (isOpen.current && isNewest()) update(fields)
    }
    try {
      show(await question())
      return true
    } catch (failure) {
      reportError(failure)
      return false
    }
  }

  return {answers, update, request}
}
