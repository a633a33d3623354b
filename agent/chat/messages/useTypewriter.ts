import {useEffect, useEffectEvent, useState} from 'react'

export interface Typing {
  /** letters: 20 ms each, for an answer. stretches: 300 ms for all that is new, for lines that arrive. */
  by: 'letters' | 'stretches'
  /** More text may come: its end is not told yet. */
  isOpen?: boolean
  /** Everything is shown. */
  onEnd(): void
}

/**
 * Shows a text bit by bit. A longer text goes on where the last one stands; one that is no longer than what is shown
 * starts again.
 */
export function useTypewriter(text: string, {by, isOpen = false, onEnd}: Typing): string {
  const [typed, setTyped] = useState({text, count: 0})
  const count = typed.text === text || text.length > typed.count ? typed.count : 0
  if (typed.text !== text) setTyped({text, count})

  const start = useEffectEvent(() => count)
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const from = start()
    const rest = text.length - from
    const finish = () => {
      if (!isOpen) end()
    }
    if (rest <= 0) return finish()
    const since = performance.now()
    let frame = 0
    const next = () => {
      frame = requestAnimationFrame(step)
    }
    function step(now: number) {
      const part = Math.min(1, Math.max(0, now - since) / (by === 'letters' ? rest * 20 : 300))
      setTyped({text, count: from + Math.ceil(rest * (by === 'letters' ? part : easeInOut(part)))})
      if (part < 1) next()
      else finish()
    }
    next()
    return () => cancelAnimationFrame(frame)
  }, [text, isOpen, by])

  return text.slice(0, isHalfLetter(text, count) ? count - 1 : count)
}

const easeInOut = (part: number) => (part < 0.5 ? 2 * part ** 2 : 1 - 2 * (1 - part) ** 2)

/** Emoji take two places in a text, which only show together. */
const isHalfLetter = (text: string, count: number) =>
  count < text.length && /[\uD800-\uDBFF]/.test(text[count - 1] ?? '')
