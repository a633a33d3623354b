import {getImage, type ImageName} from '../images/getImage'
import type {Grade} from './grades'

type ImageGrade = Grade | 'aiinsight'
type GradeImages = Partial<Record<ImageGrade, ImageName>> & {default: ImageName}

const fileSuffixes: Record<ImageGrade, string> = {
  basic: 'basic',
  plus: 'plus',
  entry: 'entry',
  pro: 'pro',
  starter: 'starter',
  aiinsight: 'aiessential',
}
/** Builds a set with one image per grade from a common file name. By default, unknown grades use the image of Basic. */
const buildGradeImages = (stem: string, others: Partial<GradeImages> = {}): GradeImages => ({
  ...Object.fromEntries(Object.entries(fileSuffixes).map(([grade, end]) => [grade, `${stem}_${end}` as ImageName])),
  default: `${stem}_basic` as ImageName,
  ...others,
})

/** Icons and backgrounds that differ by grade. */
const levelImages = {
  guanliye: {
    basic: 'bg_guanliye_basic',
    plus: 'bg_guanliye_plus',
    entry: 'bg_guanliye_entry',
    pro: 'bg_guanliye_pro',
    aiinsight: 'bg_guanliye_aiinsight',
    default: 'bg_guanliye_basic',
  },
  xunjian: {
    plus: 'icon_xunjianrukou_plus',
    entry: 'icon_xunjianrukou_entry',
    pro: 'icon_xunjianrukou_pro',
    default: 'icon_xunjianrukou_basic',
  },
  storage: buildGradeImages('icon_more_cloudstorage'),
  sdCard: buildGradeImages('icon_more_SDcard'),
  secureReport: buildGradeImages('icon_more_report'),
  deviceShare: buildGradeImages('icon_more_share'),
  videoSearch: buildGradeImages('icon_video_search'),
  descriptiveAlerts: buildGradeImages('icon_descriptive_alerts'),
  messagePushFilter: buildGradeImages('messagePushFilterIcon', {pro: 'messagePushFilterIcon'}),
  aiSceneAgent: buildGradeImages('icon_ai_scene_agent', {
    entry: 'icon_ai_scene_agent_lite',
    default: 'aiAgentSettingIcon',
  }),
  shapeDetection: buildGradeImages('icon_body_shape_detection', {entry: 'icon_body_shape_detection_lite'}),
  plan: {
    plus: 'icon_plusplan',
    entry: 'icon_entryplan',
    pro: 'icon_proplan',
    starter: 'icon_starterplan',
    aiinsight: 'icon_aiInsightplan',
    default: 'icon_basicplan',
  },
  hubCard: {
    plus: 'myentrance_bg_PlanCard_vipStrategyPlus',
    entry: 'myentrance_bg_PlanCard_vipStrategyEntry',
    pro: 'myentrance_bg_PlanCard_vipStrategyPro',
    starter: 'myentrance_bg_PlanCard_vipStrategyStarter',
    aiinsight: 'myentrance_bg_PlanCard_aiInsight',
    default: 'myentrance_bg_PlanCard_vipStrategyBasic',
  },
  smallCard: {
    basic: 'Card_Basic_Small',
    plus: 'Card_Plus_Small',
    entry: 'Card_Entry_Small',
    pro: 'Card_Pro_Small',
    default: 'Card_Starter_Small',
  },
  promotionCard: {plus: 'Promotion_Card_Plus', entry: 'Promotion_Card_Entry', default: 'Promotion_Card_Basic'},
  freeSheet: {plus: 'bg_plus', entry: 'bg_entry', pro: 'bg_pro', starter: 'bg_plus', default: 'bg_basic'},
} satisfies Record<string, GradeImages>

export type LevelImage = keyof typeof levelImages

/** Returns an image in the style of a grade. */
export function pickByGrade(image: LevelImage, grade = '') {
  const pictures: GradeImages = levelImages[image]
  const level = grade.toLowerCase()
  return getImage((Object.hasOwn(pictures, level) && pictures[level as ImageGrade]) || pictures.default)
}
