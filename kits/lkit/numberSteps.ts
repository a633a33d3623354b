export interface NumberLimits {
  minValue: number
  maxValue: number
}

export interface LimitError {
  type: 'LOW' | 'OVER'
  /** Number that the tap would have resulted in. */
  errorValue: number
}

/** Returns an error if a tap that changes the number by `change` would exceed a limit. */
export function getLimitError(
  current: number,
  change: number,
  {minValue, maxValue}: NumberLimits,
): LimitError | undefined {
  const next = current + change
  if (change < 0 && next < minValue) return {type: 'LOW', errorValue: next}
  if (change > 0 && next > maxValue) return {type: 'OVER', errorValue: next}
  return undefined
}

/** Parses the whole number at the start of a string. Returns 0 if there is none. */
export const parseWholeNumber = (text: string): number => Number.parseInt(text, 10) || 0

export const clampToLimits = (value: number, {minValue, maxValue}: NumberLimits): number =>
  value <= minValue ? minValue : Math.min(value, maxValue)
