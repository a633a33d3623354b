import {reportError} from '@app/runtime/errors/reportError'
import {newestOnly} from '@app/runtime/screen/newestOnly'
import {useEffect, useRef, useState} from 'react'

/**
 * Collects the responses to a screen's parallel requests. If a request is repeated, only its newest response counts.
 */
export function useAnswers<A extends object>(begin: () => A) {
  const [answers, setAnswers] = useState(begin)
  const turns = useRef<Record<string, () => () => boolean>>({})
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const tell = (fields: Partial<A>) => setAnswers(known => ({...known, ...fields}))

  /** Returns whether the request succeeded. After a failure, the previous data stays. */
  async function ask(name: string, question: () => Promise<Partial<A>>): Promise<boolean> {
    const begin = turns.current[name] ?? newestOnly()
    turns.current[name] = begin
    const isNewest = begin()
    const show = (fields: Partial<A>) => {
      if (isOpen.current && isNewest()) tell(fields)
    }
    try {
      show(await question())
      return true
    } catch (failure) {
      reportError(failure)
      return false
    }
  }

  return {answers, tell, ask}
}
