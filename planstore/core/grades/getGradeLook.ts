import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {GoodsImageName} from '../goods/getGoodsImage'
import type {ChargeType} from '../types'
import {type GradeNames, getGradeNames} from './getGradeNames'
import {type Grade, isSameGrade} from './grades'

type Token = keyof ColorTokens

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

interface Look {
  goodsEquityBkgImage?: GoodsImageName
  recommendRightsBkgImage?: GoodsImageName
  /** Backgrounds of the screen for changing a plan, and of the plan's card on it. */
  modifyBkgImage?: GoodsImageName
  modifyCardImage?: GoodsImageName
  cardWithShadowImage?: GoodsImageName
  cameraIconImage?: GoodsImageName
  cornerMarkerImage?: GoodsImageName
  themeColor: GradeColors
}

/** Appearance of a grade, with the names of its tab and its plans. */
export type GradeLook = Look & GradeNames

const basicColors: GradeColors = {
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
}

const insightColors: GradeColors = {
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
}

type Looks<Name extends string = string> = Partial<Record<Name, Look & Partial<GradeNames>>>

/** The shop doesn't sell Starter, so that grade looks like any unknown one. */
const plans: Required<Looks<Exclude<Capitalize<Grade>, 'Starter'> | 'free'>> = {
  Entry: {
    goodsEquityBkgImage: 'bg_goodsEquity_entry',
    recommendRightsBkgImage: 'recommendRightsBkgEntry',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardEntry',
    cardWithShadowImage: 'cardEntryWithShadow',
    cameraIconImage: 'cameraIconEntry',
    cornerMarkerImage: 'cornerMarkerEntry',
    themeColor: {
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
  },
  Basic: {
    goodsEquityBkgImage: 'bg_goodsEquity_basic',
    recommendRightsBkgImage: 'recommendRightsBkgBasic',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardBasic',
    cardWithShadowImage: 'cardBasicWithShadow',
    cameraIconImage: 'cameraIconBasic',
    cornerMarkerImage: 'cornerMarkerBasic',
    themeColor: basicColors,
  },
  Plus: {
    goodsEquityBkgImage: 'bg_goodsEquity_plus',
    recommendRightsBkgImage: 'recommendRightsBkgPlus',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardPlus',
    cardWithShadowImage: 'cardPlusWithShadow',
    cameraIconImage: 'cameraIconPlus',
    cornerMarkerImage: 'cornerMarkerPlus',
    themeColor: {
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
  },
  Pro: {
    goodsEquityBkgImage: 'bg_goodsEquity_pro',
    recommendRightsBkgImage: 'recommendRightsBkgPro',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardPro',
    cardWithShadowImage: 'cardProWithShadow',
    cameraIconImage: 'cameraIconPro',
    cornerMarkerImage: 'cornerMarkerPro',
    themeColor: {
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
  },
  /** Tab for users who don't want a plan. */
  free: {
    title: 'vasGoods:service_subscribe_select_plan',
    get levelText() {
      return t('service_introduce_comparison_no_plan')
    },
    goodsEquityBkgImage: 'bg_goodsEquity_AiInsight',
    recommendRightsBkgImage: 'noPlanTopBkgImg',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardBasic',
    cardWithShadowImage: 'cardWithShadowAiInsight',
    cameraIconImage: 'cameraIconBasic',
    cornerMarkerImage: 'cornerMarkerBasic',
    themeColor: {...insightColors, indicatorColor: 'c206'},
  },
}

const insight: Looks = {
  Basic: {
    title: 'vasGoods:common_service_name_qz_insight',
    goodsEquityBkgImage: 'bg_goodsEquity_AiInsight',
    cardWithShadowImage: 'cardWithShadowAiInsight',
    cameraIconImage: 'cameraIconBasic',
    cornerMarkerImage: 'cornerMarkerBasic',
    themeColor: insightColors,
  },
}

export const NO_PLAN_TAB = {
  value: 'free',
  get label() {
    return t('service_introduce_comparison_no_plan')
  },
} as const

/** Returns a grade's appearance in the shop. Unknown grades use the server's name and most colors of Basic. */
export function getGradeLook(chargeType: ChargeType, grade = 'Basic'): GradeLook {
  const looks: Looks = chargeType === 'aiInsightStrategy' ? insight : plans
  const known = Object.keys(looks).find(name => isSameGrade(name, grade))
  const look = known && looks[known]
  const serverNames = {title: grade, levelText: grade}
  return look
    ? {...serverNames, ...getGradeNames(grade), ...look}
    : {...serverNames, themeColor: {...basicColors, rightsIconColor: 'c206'}}
}
