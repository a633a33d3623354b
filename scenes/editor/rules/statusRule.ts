import type {Range, StatusRule} from '../../core/types'

/** What the slider shows as soon as a rule is chosen. */
export const startValues: Record<'temperature' | 'humidity', Record<StatusRule, Range>> = {
  temperature: {'>': [25, 55], '<': [-10, 25], in: [25, 55]},
  humidity: {'>': [50, 90], '<': [0, 50], in: [65, 90]},
}

/** The value that is stored for a rule: of the slider's pair it takes what the rule needs. */
export function ruleValue(rule: StatusRule, [low, high]: Range): string {
  if (rule === 'in') return JSON.stringify({rule, min: low, max: high})
  return JSON.stringify({rule, value: rule === '>' ? low : high})
}
