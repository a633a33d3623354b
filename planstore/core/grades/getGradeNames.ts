import {findByGrade, type Grade} from './grades'

export interface GradeNames {
  /** Translation key of the full name of the grade's plans. */
  title: string
  /** Short name of the grade, not a translation key. */
  levelText: string
}

const names: Record<Grade, GradeNames> = {
  starter: {title: 'equity.BigTtile.Starter', levelText: 'Starter'},
  entry: {title: 'equity.BigTtile.Entry', levelText: 'Lite'},
  basic: {title: 'equity.BigTtile.Basic', levelText: 'Basic'},
  plus: {title: 'equity.BigTtile.Plus', levelText: 'Plus'},
  pro: {title: 'vasGoods:service_pro_plan_title', levelText: 'Pro'},
}

/** Returns the names of a grade, or undefined for an unknown grade. */
export const getGradeNames = (grade: string): GradeNames | undefined => findByGrade(names, grade)
