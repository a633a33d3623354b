export interface NumberLimits {
  minValue: number
  maxValue: number
}

export interface LimitReport {
  type: 'LOW' | 'OVER'
  /** What the press would have made. */
  errorValue: number
}

/** The number after a press, or a report when it would pass a limit. */
export function stepNumber(current: number, change: number, {minValue, maxValue}: NumberLimits): number | LimitReport {
  const next = current + change
  if (change < 0 && next < minValue) return {type: 'LOW', errorValue: next}
  if (change > 0 && next > maxValue) return {type: 'OVER', errorValue: next}
  return next
}

/** The whole number at the start of a text; 0 where there is none. */
export const readNumber = (text: string): number => Number.parseInt(text, 10) || 0

export const withinLimits = (value: number, {minValue, maxValue}: NumberLimits): number =>
  value <= minValue ? minValue : Math.min(value, maxValue)
