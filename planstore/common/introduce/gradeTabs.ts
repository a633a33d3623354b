import {gradeRank} from '../../core/grades/grades'

/** Grades as tabs, the smallest first; unknown ones come before them. */
export const gradeTabs = (levels: readonly string[]): string[] =>
  levels.map(level => level.toLowerCase()).sort((one, other) => gradeRank(one, 'first') - gradeRank(other, 'first'))
