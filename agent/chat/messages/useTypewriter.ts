import {useEffect, useEffectEvent, useState} from 'react'

export interface TypewriterOptions {
  /** Time for typing new text. `perLetter`: 20 ms for each letter. `fixed`: 300 ms, however long the text is. */
  duration: 'perLetter' | 'fixed'
  /** Whether more text may follow. If so, `onEnd` isn't called yet. */
  isStreaming?: boolean
  /** Called when the whole text is shown. */
  onEnd(): void
}

/**
 * Returns the part of a text that has been typed out so far. When the text changes, typing continues if the new text is
 * longer than this part, and otherwise starts again.
 */
export function useTypewriter(text: string, {duration, isStreaming = false, onEnd}: TypewriterOptions): string {
  const [typed, setTyped] = useState({text, count: 0})
  const typedCount = getContinuedCount(typed, text)
  if (typed.text !== text) setTyped({text, count: typedCount})

  const getTypedCount = useEffectEvent(() => typedCount)
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const startCount = getTypedCount()
    const newCount = text.length - startCount
    const finish = () => {
      if (!isStreaming) end()
    }
    if (newCount <= 0) return finish()

    const durationMs = duration === 'perLetter' ? newCount * 20 : 300
    const ease = duration === 'perLetter' ? linear : easeInOut
    const startedAt = performance.now()
    let frame = 0
    const requestStep = () => {
      frame = requestAnimationFrame(step)
    }
    function step(now: number) {
      const progress = Math.min(1, Math.max(0, now - startedAt) / durationMs)
      setTyped({text, count: startCount + Math.ceil(newCount * ease(progress))})
      if (progress < 1) requestStep()
      else finish()
    }
    requestStep()
    return () => cancelAnimationFrame(frame)
  }, [text, isStreaming, duration])

  return text.slice(0, cutsEmoji(text, typedCount) ? typedCount - 1 : typedCount)
}

/** Returns how much of `text` counts as typed out already, given what was typed out before. */
function getContinuedCount(typed: {text: string; count: number}, text: string): number {
  const canContinue = text === typed.text || text.length > typed.count
  return canContinue ? typed.count : 0
}

const linear = (progress: number) => progress
const easeInOut = (progress: number) => (progress < 0.5 ? 2 * progress ** 2 : 1 - 2 * (1 - progress) ** 2)

/** Whether `count` cuts an emoji in half. An emoji takes two UTF-16 code units. */
const cutsEmoji = (text: string, count: number) => count < text.length && /[\uD800-\uDBFF]/.test(text[count - 1] ?? '')
