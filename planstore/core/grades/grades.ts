import {capitalize} from '@app/runtime/utils/capitalize'

/** The word under which an offer without a grade counts. */
export const DEFAULT_GRADE = 'Basic'

/** From the smallest; the first is no plan at all. */
const ranks = ['free', 'starter', 'entry', 'basic', 'plus', 'pro'] as const

/** The grades that plans are sold in. Tables by grade are typed with it: a new one asks for its entry in each. */
export type Grade = Exclude<(typeof ranks)[number], 'free'>

/** The place of a grade among all, from the smallest. Unknown ones come last, or first where a list has them there. */
export function gradeRank(grade: unknown, unknown: 'first' | 'last' = 'last'): number {
  const rank = ranks.findIndex(known => sameGrade(known, grade))
  return rank < 0 && unknown === 'last' ? ranks.length : rank
}

/** Records write grades in capitals, in small letters, or both. */
export const sameGrade = (a: unknown, b: unknown): boolean => String(a).toLowerCase() === String(b).toLowerCase()

/** As offers write it: "Plus". Plans may come with small letters alone. What is unknown here keeps the capitals within. */
export const offerGrade = (grade = ''): string => capitalize(ranks.find(known => sameGrade(known, grade)) ?? grade)

/** What a table has for a grade; nothing for one that it doesn't know. */
export function ofGrade<T>(table: Readonly<Partial<Record<Grade, T>>>, grade: unknown): T | undefined {
  const level = String(grade).toLowerCase()
  return Object.hasOwn(table, level) ? table[level as Grade] : undefined
}
