import {gradeNames} from './gradeNames'

/** A grade's name, which is the same in every language. */
export function shortGradeName(grade = ''): string {
  const level = grade.toLowerCase()
  return gradeNames(level)?.levelText ?? level.charAt(0).toUpperCase() + level.slice(1)
}
