/** The word under which an offer without a grade counts. */
export const DEFAULT_GRADE = 'Basic'

const ranks = ['free', 'starter', 'entry', 'basic', 'plus', 'pro']

/** The place of a grade among all, from the smallest; unknown ones come last. */
export function gradeRank(grade: unknown): number {
  const rank = ranks.indexOf(String(grade).toLowerCase())
  return rank < 0 ? ranks.length : rank
}

/** Records write grades in capitals, in small letters, or both. */
export const sameGrade = (a: unknown, b: unknown): boolean => String(a).toLowerCase() === String(b).toLowerCase()
