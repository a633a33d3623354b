import {reportError} from '@app/runtime/errors/reportError'
import {newestOnly} from '@app/runtime/screen/newestOnly'
import {useEffect, useRef, useState} from 'react'

/** What a screen has been told, by many questions at once. Of each question only the newest answer counts. */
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

  /** Says whether an answer came; what was known before outlasts a failure. */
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
