import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {Grade} from './grades'

type Token = keyof ColorTokens

/** Grades that the shop sells. */
export type ShopGrade = Exclude<Grade, 'starter'>

/** Theme tokens of the colors in which the shop shows a grade. */
export interface GradeColors {
  theme: Token
  lightBkg: Token
  disabledTheme: Token
  disableBkg: Token
  unSelectFontColor: Token
  indicatorColor: Token
  cheapCardText: Token
  equityButtonBgColor: Token
  goodsRenewBgColor: Token
  rightsIconColor: Token
  rightsIconInsetColor: Token
}

/** `insight` is for AI insight, which is sold apart from the plans. */
export const gradeColors: Record<ShopGrade | 'insight', GradeColors> = {
  entry: {
    theme: 'c202',
    lightBkg: 'c202_05',
    disabledTheme: 'c202_30',
    disableBkg: 'c202_05',
    unSelectFontColor: 'c212',
    indicatorColor: 'c222',
    cheapCardText: 'c212',
    equityButtonBgColor: 'c202_30',
    goodsRenewBgColor: 'c55',
    rightsIconColor: 'c202',
    rightsIconInsetColor: 'c43',
  },
  basic: {
    theme: 'c203',
    lightBkg: 'c203_05',
    disabledTheme: 'c203_30',
    disableBkg: 'c203_05',
    unSelectFontColor: 'c213',
    indicatorColor: 'c223',
    cheapCardText: 'c213',
    equityButtonBgColor: 'c203_30',
    goodsRenewBgColor: 'c55',
    rightsIconColor: 'c203',
    rightsIconInsetColor: 'c43',
  },
  plus: {
    theme: 'c204',
    lightBkg: 'c204_05',
    disabledTheme: 'c204_30',
    disableBkg: 'c204_05',
    unSelectFontColor: 'c214',
    indicatorColor: 'c224',
    cheapCardText: 'c214',
    equityButtonBgColor: 'c204_50',
    goodsRenewBgColor: 'c55',
    rightsIconColor: 'c204',
    rightsIconInsetColor: 'c43',
  },
  pro: {
    theme: 'c205',
    lightBkg: 'c205_05',
    disabledTheme: 'c205_20',
    disableBkg: 'c205_05',
    unSelectFontColor: 'c213',
    indicatorColor: 'c226',
    cheapCardText: 'c215',
    equityButtonBgColor: 'c74',
    goodsRenewBgColor: 'c75',
    rightsIconColor: 'c113',
    rightsIconInsetColor: 'c205',
  },
  insight: {
    theme: 'c206',
    lightBkg: 'c206_05',
    disabledTheme: 'c203_30',
    disableBkg: 'c206_05',
    unSelectFontColor: 'c216',
    indicatorColor: 'c223',
    cheapCardText: 'c213',
    equityButtonBgColor: 'c206_30',
    goodsRenewBgColor: 'c44',
    rightsIconColor: 'c206',
    rightsIconInsetColor: 'c43',
  },
}
