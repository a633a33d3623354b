import {getGradeNames} from './getGradeNames'
import {toOfferGrade} from './grades'

/** Returns the short name of a grade, which is the same in every language. */
export const shortGradeName = (grade = ''): string => getGradeNames(grade)?.levelText ?? toOfferGrade(grade)
