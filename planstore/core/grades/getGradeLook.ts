import {t} from '@app/runtime/i18n/t'
import type {GoodsImageName} from '../goods/getGoodsImage'
import type {ChargeType} from '../types'
import {type GradeNames, getGradeNames} from './getGradeNames'
import {type GradeColors, gradeColors, type ShopGrade} from './gradeColors'
import {findByGrade, isSameGrade} from './grades'

interface Look {
  goodsEquityBkgImage?: GoodsImageName
  recommendRightsBkgImage?: GoodsImageName
  /** Background of the screen for changing a plan. All grades share that of Pro. */
  modifyBkgImage?: GoodsImageName
  /** Background of the plan's card on that screen. */
  modifyCardImage?: GoodsImageName
  cardWithShadowImage?: GoodsImageName
  cameraIconImage?: GoodsImageName
  cornerMarkerImage?: GoodsImageName
  themeColor: GradeColors
}

/** Appearance of a grade, with the names of its tab and its plans. */
export type GradeLook = Look & GradeNames

const planLooks: Record<ShopGrade, Look> = {
  entry: {
    goodsEquityBkgImage: 'bg_goodsEquity_entry',
    recommendRightsBkgImage: 'recommendRightsBkgEntry',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardEntry',
    cardWithShadowImage: 'cardEntryWithShadow',
    cameraIconImage: 'cameraIconEntry',
    cornerMarkerImage: 'cornerMarkerEntry',
    themeColor: gradeColors.entry,
  },
  basic: {
    goodsEquityBkgImage: 'bg_goodsEquity_basic',
    recommendRightsBkgImage: 'recommendRightsBkgBasic',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardBasic',
    cardWithShadowImage: 'cardBasicWithShadow',
    cameraIconImage: 'cameraIconBasic',
    cornerMarkerImage: 'cornerMarkerBasic',
    themeColor: gradeColors.basic,
  },
  plus: {
    goodsEquityBkgImage: 'bg_goodsEquity_plus',
    recommendRightsBkgImage: 'recommendRightsBkgPlus',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardPlus',
    cardWithShadowImage: 'cardPlusWithShadow',
    cameraIconImage: 'cameraIconPlus',
    cornerMarkerImage: 'cornerMarkerPlus',
    themeColor: gradeColors.plus,
  },
  pro: {
    goodsEquityBkgImage: 'bg_goodsEquity_pro',
    recommendRightsBkgImage: 'recommendRightsBkgPro',
    modifyBkgImage: 'modifyBkgPro',
    modifyCardImage: 'modifyCardPro',
    cardWithShadowImage: 'cardProWithShadow',
    cameraIconImage: 'cameraIconPro',
    cornerMarkerImage: 'cornerMarkerPro',
    themeColor: gradeColors.pro,
  },
}

/** Tab for users who don't want a plan. */
export const NO_PLAN_TAB = {
  value: 'free',
  /** Translated when it is read, as this file loads before the translations. */
  get label() {
    return t('service_introduce_comparison_no_plan')
  },
} as const

const getNoPlanLook = (): GradeLook => ({
  title: 'vasGoods:service_subscribe_select_plan',
  levelText: NO_PLAN_TAB.label,
  goodsEquityBkgImage: 'bg_goodsEquity_AiInsight',
  recommendRightsBkgImage: 'noPlanTopBkgImg',
  modifyBkgImage: 'modifyBkgPro',
  modifyCardImage: 'modifyCardBasic',
  cardWithShadowImage: 'cardWithShadowAiInsight',
  cameraIconImage: 'cameraIconBasic',
  cornerMarkerImage: 'cornerMarkerBasic',
  themeColor: {...gradeColors.insight, indicatorColor: 'c206'},
})

const insightLook: GradeLook = {
  title: 'vasGoods:common_service_name_qz_insight',
  levelText: 'Basic',
  goodsEquityBkgImage: 'bg_goodsEquity_AiInsight',
  cardWithShadowImage: 'cardWithShadowAiInsight',
  cameraIconImage: 'cameraIconBasic',
  cornerMarkerImage: 'cornerMarkerBasic',
  themeColor: gradeColors.insight,
}

/** Returns a grade's appearance in the shop. Unknown grades use the server's name and most colors of Basic. */
export const getGradeLook = (chargeType: ChargeType, grade = 'Basic'): GradeLook =>
  findGradeLook(chargeType, grade) ?? {
    // There is no translation for it, so `t` returns it unchanged.
    title: grade,
    levelText: grade,
    themeColor: {...gradeColors.basic, rightsIconColor: 'c206'},
  }

function findGradeLook(chargeType: ChargeType, grade: string): GradeLook | undefined {
  if (chargeType === 'aiInsightStrategy') return isSameGrade(grade, 'Basic') ? insightLook : undefined
  if (isSameGrade(grade, NO_PLAN_TAB.value)) return getNoPlanLook()
  const names = getGradeNames(grade)
  const look = findByGrade(planLooks, grade)
  return names && look && {...names, ...look}
}
