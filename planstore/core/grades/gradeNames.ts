import {type Grade, ofGrade} from './grades'

export interface GradeNames {
  /** The key of its plans' full name. */
  title: string
  /** Its name alone, the same in every language. */
  levelText: string
}

const names: Record<Grade, GradeNames> = {
  starter: {title: 'equity.BigTtile.Starter', levelText: 'Starter'},
  entry: {title: 'equity.BigTtile.Entry', levelText: 'Lite'},
  basic: {title: 'equity.BigTtile.Basic', levelText: 'Basic'},
  plus: {title: 'equity.BigTtile.Plus', levelText: 'Plus'},
  pro: {title: 'vasGoods:service_pro_plan_title', levelText: 'Pro'},
}

/** What a grade is called; nothing for one that has only the name that the server gives it. */
export const gradeNames = (grade: string): GradeNames | undefined => ofGrade(names, grade)
