import {useState} from 'react'

/**
 * Calls `onChange` if `value` differs from the previous render. This happens during the render, so that states that
 * `onChange` sets apply before anything is drawn.
 */
export function useOnChange(value: unknown, onChange: () => void): void {
  const [previous, setPrevious] = useState(value)
  if (Object.is(previous, value)) return
  setPrevious(value)
  onChange()
}
