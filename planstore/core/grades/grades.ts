import {capitalize} from '@app/runtime/utils/capitalize'

/** Grade of offers that don't name one. */
export const DEFAULT_GRADE = 'Basic'

/** From lowest to highest. The first one stands for no plan. */
const ranks = ['free', 'starter', 'entry', 'basic', 'plus', 'pro'] as const

/**
 * Grades of plans. Lookup tables use this type for their keys, so that a new grade can't be forgotten in any of them.
 */
export type Grade = Exclude<(typeof ranks)[number], 'free'>

/** Returns the position of a grade in the order from lowest to highest. Unknown grades come last by default. */
export function gradeRank(grade: unknown, unknownPosition: 'first' | 'last' = 'last'): number {
  const rank = ranks.findIndex(known => isSameGrade(known, grade))
  const isKnown = rank >= 0
  if (isKnown) return rank
  return unknownPosition === 'first' ? -1 : ranks.length
}

/** Whether two grades are the same. Their case is ignored, as it varies between responses. */
export const isSameGrade = (a: unknown, b: unknown): boolean => String(a).toLowerCase() === String(b).toLowerCase()

/** Returns a grade as offers spell it, such as "Plus". Plans may have it in lower case. */
export const toOfferGrade = (grade = ''): string => capitalize(ranks.find(known => isSameGrade(known, grade)) ?? grade)

/**
 * Returns the entry for a grade in a lookup table, or undefined for an unknown grade. Tables may also have entries for
 * plans without grades, such as `aiinsight`.
 */
export function findByGrade<T>(table: Readonly<Partial<Record<Grade, T>>>, grade: unknown): T | undefined {
  const level = String(grade).toLowerCase()
  return Object.hasOwn(table, level) ? table[level as Grade] : undefined
}
