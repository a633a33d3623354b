import {gradeRank} from '../../core/grades/grades'

/** Converts grades to tabs, sorted from lowest to highest, with unknown grades first. */
export const toGradeTabs = (levels: readonly string[]): string[] =>
  levels.map(level => level.toLowerCase()).sort((one, other) => gradeRank(one, 'first') - gradeRank(other, 'first'))
