import {useEffect, useEffectEvent, useState} from 'react'

export interface TypewriterOptions {
  /**
   * `letters`: 20 ms for each letter, for answers. `stretches`: 300 ms for all new text together, for thinking lines.
   */
  by: 'letters' | 'stretches'
  /** Whether more text may follow. If so, `onEnd` isn't called yet. */
  isStreaming?: boolean
  /** Called when the whole text is shown. */
  onEnd(): void
}

/**
 * Returns the part of a text that has been typed out so far. When the text changes, typing continues if the new text is
 * longer than this part, and otherwise starts again.
 */
export function useTypewriter(text: string, {by, isStreaming = false, onEnd}: TypewriterOptions): string {
  const [typed, setTyped] = useState({text, count: 0})
  const count = typed.text === text || text.length > typed.count ? typed.count : 0
  if (typed.text !== text) setTyped({text, count})

  const start = useEffectEvent(() => count)
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const from = start()
    const rest = text.length - from
    const finish = () => {
      if (!isStreaming) end()
    }
    if (rest <= 0) return finish()
    const since = performance.now()
    let frame = 0
    const next = () => {
      frame = requestAnimationFrame(step)
    }
    function step(now: number) {
      const progress = Math.min(1, Math.max(0, now - since) / (by === 'letters' ? rest * 20 : 300))
      setTyped({text, count: from + Math.ceil(rest * (by === 'letters' ? progress : easeInOut(progress)))})
      if (progress < 1) next()
      else finish()
    }
    next()
    return () => cancelAnimationFrame(frame)
  }, [text, isStreaming, by])

  return text.slice(0, cutsEmoji(text, count) ? count - 1 : count)
}

const easeInOut = (progress: number) => (progress < 0.5 ? 2 * progress ** 2 : 1 - 2 * (1 - progress) ** 2)

/** Whether `count` cuts an emoji in half. An emoji takes two UTF-16 code units. */
const cutsEmoji = (text: string, count: number) => count < text.length && /[\uD800-\uDBFF]/.test(text[count - 1] ?? '')
