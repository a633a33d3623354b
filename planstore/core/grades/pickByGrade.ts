import {getImage, type ImageName} from '../images/getImage'
import {findByGrade, type Grade} from './grades'

type ImageGrade = Grade | 'aiinsight'

/** Icons that every grade has. Other grades use `default`. */
const benefitIcons = {
  storage: {
    basic: 'icon_more_cloudstorage_basic',
    plus: 'icon_more_cloudstorage_plus',
    entry: 'icon_more_cloudstorage_entry',
    pro: 'icon_more_cloudstorage_pro',
    starter: 'icon_more_cloudstorage_starter',
    aiinsight: 'icon_more_cloudstorage_aiessential',
    default: 'icon_more_cloudstorage_basic',
  },
  sdCard: {
    basic: 'icon_more_SDcard_basic',
    plus: 'icon_more_SDcard_plus',
    entry: 'icon_more_SDcard_entry',
    pro: 'icon_more_SDcard_pro',
    starter: 'icon_more_SDcard_starter',
    aiinsight: 'icon_more_SDcard_aiessential',
    default: 'icon_more_SDcard_basic',
  },
  secureReport: {
    basic: 'icon_more_report_basic',
    plus: 'icon_more_report_plus',
    entry: 'icon_more_report_entry',
    pro: 'icon_more_report_pro',
    starter: 'icon_more_report_starter',
    aiinsight: 'icon_more_report_aiessential',
    default: 'icon_more_report_basic',
  },
  deviceShare: {
    basic: 'icon_more_share_basic',
    plus: 'icon_more_share_plus',
    entry: 'icon_more_share_entry',
    pro: 'icon_more_share_pro',
    starter: 'icon_more_share_starter',
    aiinsight: 'icon_more_share_aiessential',
    default: 'icon_more_share_basic',
  },
  videoSearch: {
    basic: 'icon_video_search_basic',
    plus: 'icon_video_search_plus',
    entry: 'icon_video_search_entry',
    pro: 'icon_video_search_pro',
    starter: 'icon_video_search_starter',
    aiinsight: 'icon_video_search_aiessential',
    default: 'icon_video_search_basic',
  },
  descriptiveAlerts: {
    basic: 'icon_descriptive_alerts_basic',
    plus: 'icon_descriptive_alerts_plus',
    entry: 'icon_descriptive_alerts_entry',
    pro: 'icon_descriptive_alerts_pro',
    starter: 'icon_descriptive_alerts_starter',
    aiinsight: 'icon_descriptive_alerts_aiessential',
    default: 'icon_descriptive_alerts_basic',
  },
  messagePushFilter: {
    basic: 'messagePushFilterIcon_basic',
    plus: 'messagePushFilterIcon_plus',
    entry: 'messagePushFilterIcon_entry',
    pro: 'messagePushFilterIcon',
    starter: 'messagePushFilterIcon_starter',
    aiinsight: 'messagePushFilterIcon_aiessential',
    default: 'messagePushFilterIcon_basic',
  },
  aiSceneAgent: {
    basic: 'icon_ai_scene_agent_basic',
    plus: 'icon_ai_scene_agent_plus',
    entry: 'icon_ai_scene_agent_lite',
    pro: 'icon_ai_scene_agent_pro',
    starter: 'icon_ai_scene_agent_starter',
    aiinsight: 'icon_ai_scene_agent_aiessential',
    default: 'aiAgentSettingIcon',
  },
  shapeDetection: {
    basic: 'icon_body_shape_detection_basic',
    plus: 'icon_body_shape_detection_plus',
    entry: 'icon_body_shape_detection_lite',
    pro: 'icon_body_shape_detection_pro',
    starter: 'icon_body_shape_detection_starter',
    aiinsight: 'icon_body_shape_detection_aiessential',
    default: 'icon_body_shape_detection_basic',
  },
} satisfies Record<string, Record<ImageGrade | 'default', ImageName>>

type GradeImages = Partial<Record<ImageGrade, ImageName>> & {default: ImageName}

/** Images that only some grades have. All others use `default`. */
const otherImages = {
  /** Background of a camera's service screen. */
  guanliye: {
    basic: 'bg_guanliye_basic',
    plus: 'bg_guanliye_plus',
    entry: 'bg_guanliye_entry',
    pro: 'bg_guanliye_pro',
    aiinsight: 'bg_guanliye_aiinsight',
    default: 'bg_guanliye_basic',
  },
  /** Icon of the camera inspection. */
  xunjian: {
    plus: 'icon_xunjianrukou_plus',
    entry: 'icon_xunjianrukou_entry',
    pro: 'icon_xunjianrukou_pro',
    default: 'icon_xunjianrukou_basic',
  },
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

const levelImages = {...benefitIcons, ...otherImages}
export type LevelImage = keyof typeof levelImages

/** Returns an image in the style of a grade. */
export function pickByGrade(image: LevelImage, grade = '') {
  const images: GradeImages = levelImages[image]
  return getImage(findByGrade(images, grade) ?? images.default)
}
