import {getGradeNames} from './getGradeNames'
import {toOfferGrade} from './grades'

/** Returns the short name of a grade, which is the same in every language. */
export function shortGradeName(grade = ''): string {
  return getGradeNames(grade.toLowerCase())?.levelText ?? toOfferGrade(grade)
}
