import {gradeRank} from '../../core/grades/grades'

/** Returns grades in lower case, sorted from lowest to highest. Unknown grades come first. */
export const sortGrades = (grades: readonly string[]): string[] =>
  grades.map(grade => grade.toLowerCase()).sort((one, other) => gradeRank(one, 'first') - gradeRank(other, 'first'))
