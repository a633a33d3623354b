import {type PictureName, picture} from '../../core/pictures'

type Grade = 'basic' | 'plus' | 'entry' | 'pro' | 'starter' | 'aiinsight'
type Pictures = Partial<Record<Grade, PictureName>> & {default: PictureName}

const grades = {basic: 'basic', plus: 'plus', entry: 'entry', pro: 'pro', starter: 'starter', aiinsight: 'aiessential'}
/** A picture for each grade, named alike; Basic's stands for unknown grades. */
const ofEach = (stem: string, others: Partial<Pictures> = {}): Pictures => ({
  ...Object.fromEntries(Object.entries(grades).map(([grade, end]) => [grade, `${stem}_${end}` as PictureName])),
  default: `${stem}_basic` as PictureName,
  ...others,
})

/** The pictures of a camera's page in the colours of its plan. */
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
  storage: ofEach('icon_more_cloudstorage'),
  sdCard: ofEach('icon_more_SDcard'),
  secureReport: ofEach('icon_more_report'),
  deviceShare: ofEach('icon_more_share'),
  videoSearch: ofEach('icon_video_search'),
  descriptiveAlerts: ofEach('icon_descriptive_alerts'),
  messagePushFilter: ofEach('messagePushFilterIcon', {pro: 'messagePushFilterIcon'}),
  aiSceneAgent: ofEach('icon_ai_scene_agent', {entry: 'icon_ai_scene_agent_lite', default: 'aiAgentSettingIcon'}),
  shapeDetection: ofEach('icon_body_shape_detection', {entry: 'icon_body_shape_detection_lite'}),
} satisfies Record<string, Pictures>

export type LevelImage = keyof typeof levelImages

export function pickByGrade(image: LevelImage, grade = '') {
  const pictures: Pictures = levelImages[image]
  const level = grade.toLowerCase()
  return picture((Object.hasOwn(pictures, level) && pictures[level as Grade]) || pictures.default)
}
