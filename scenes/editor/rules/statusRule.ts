import type {Range, StatusRule} from '../../core/types'

/** Initial slider values after the user selects a rule. */
export const initialRanges: Record<'temperature' | 'humidity', Record<StatusRule, Range>> = {
  temperature: {'>': [25, 55], '<': [-10, 25], in: [25, 55]},
  humidity: {'>': [50, 90], '<': [0, 50], in: [65, 90]},
}

/** Encodes a rule as JSON for storage, with only the slider values that it uses. */
export function encodeStatusRule(rule: StatusRule, [low, high]: Range): string {
  if (rule === 'in') return JSON.stringify({rule, min: low, max: high})
  return JSON.stringify({rule, value: rule === '>' ? low : high})
}
