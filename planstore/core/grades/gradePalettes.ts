import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {Grade} from './grades'

type Token = keyof ColorTokens
type ColorField =
  | 'textColor'
  | 'timeColor'
  | 'goodsRenewBgColor'
  | 'goodsHighLightColor'
  | 'goodsSelect'
  | 'goodsUnselect'
  | 'goodsBackGround'
  | 'goodsEquityTab'
  | 'upgradeGoodsEquityTab'
  | 'strategyLabelFont'
  | 'strategyAutoRenew'
  | 'strategyListBg'
  | 'strategyAccompany'
  | 'strategyNoticeLessDevice'
  | 'selectDeviceDisableBg'
  | 'selectDeviceDisableBorder'
  | 'freeModalDesc'
  | 'freeModalButtonBg'
  | 'freeModalRightName'
type PairField = 'strategyLabelColors' | 'promotionEquityTabBg' | 'promotionButtonBg'
type ImageField = 'cardImage' | 'strategyDetailBg' | 'markerIcon' | 'strategyCardDeviceIcon'

/** Appearance of a grade's plans, with any type for colors and images. Pairs of colors are gradients. */
export type GradeFields<Color, Picture> = Record<ColorField, Color> &
  Record<PairField, readonly [Color, Color]> &
  Record<ImageField, Picture>

/** Row with colors as theme tokens and images as file names. */
type GradeRow = GradeFields<Token, string>

const basic: GradeRow = {
  textColor: 'c213',
  cardImage: 'Card_Basic_2x',
  strategyDetailBg: 'bg_top_basic_min',
  goodsRenewBgColor: 'c55',
  timeColor: 'c213',
  goodsHighLightColor: 'c203',
  markerIcon: 'Commom_Type_BasicPlan_2x',
  goodsSelect: 'c203',
  goodsBackGround: 'c203_05',
  strategyLabelColors: ['c203_10', 'c203_20'],
  strategyLabelFont: 'c223',
  strategyAutoRenew: 'c203',
  strategyListBg: 'c203_05',
  strategyAccompany: 'c206_50',
  strategyCardDeviceIcon: 'icon_device_basic',
  selectDeviceDisableBg: 'c203_05',
  selectDeviceDisableBorder: 'c203_20',
  promotionEquityTabBg: ['c203_10', 'c203_10'],
  promotionButtonBg: ['c203', 'c203'],
  freeModalDesc: 'c213',
  freeModalButtonBg: 'c213',
  goodsUnselect: 'c213',
  strategyNoticeLessDevice: 'c203',
  goodsEquityTab: 'c203_50',
  upgradeGoodsEquityTab: 'c213',
  freeModalRightName: 'c213_80',
}
const plus: GradeRow = {
  ...basic,
  textColor: 'c214',
  cardImage: 'Card_Plus_2x',
  strategyDetailBg: 'bg_top_plus_min',
  timeColor: 'c214',
  goodsHighLightColor: 'c204',
  markerIcon: 'Commom_Type_PlusPlan_2x',
  goodsSelect: 'c204',
  goodsBackGround: 'c204_05',
  strategyLabelColors: ['c204_10', 'c204_30'],
  strategyLabelFont: 'c224',
  strategyAutoRenew: 'c204',
  strategyListBg: 'c204_05',
  strategyAccompany: 'c204_50',
  strategyCardDeviceIcon: 'icon_device_plus',
  selectDeviceDisableBg: 'c204_05',
  selectDeviceDisableBorder: 'c204_30',
  promotionEquityTabBg: ['c204_10', 'c204_10'],
  promotionButtonBg: ['c204', 'c204'],
  freeModalDesc: 'c214',
  freeModalButtonBg: 'c214',
  goodsUnselect: 'c214',
  strategyNoticeLessDevice: 'c214',
  goodsEquityTab: 'c204_50',
  upgradeGoodsEquityTab: 'c204_50',
  freeModalRightName: 'c214_80',
}
const normal: GradeRow = {
  ...basic,
  strategyDetailBg: 'Bg_Starter_Purchase_2x_min',
  markerIcon: 'Commom_Type_StarterPlan1_2x',
  strategyAccompany: 'c20',
  goodsEquityTab: 'c224',
  upgradeGoodsEquityTab: 'c224',
}
const starter: GradeRow = {
  ...basic,
  cardImage: 'Card_Starter_InPopup_2x',
  strategyDetailBg: 'Bg_Starter_Purchase_2x_min',
  markerIcon: 'Commom_Type_StarterPlan1_2x',
  strategyLabelColors: ['c201_10', 'c201_30'],
  strategyLabelFont: 'c221',
  strategyAutoRenew: 'c201',
  strategyListBg: 'c201_05',
  strategyAccompany: 'c42',
  goodsEquityTab: 'c224',
  upgradeGoodsEquityTab: 'c203',
  freeModalRightName: 'c211_80',
}
const entry: GradeRow = {
  ...basic,
  textColor: 'c212',
  cardImage: 'Card_Entry_2x',
  strategyDetailBg: 'bg_top_entry',
  timeColor: 'c212',
  goodsHighLightColor: 'c212',
  markerIcon: 'Commom_Type_EntryPlan_min_2x',
  goodsSelect: 'c202',
  goodsBackGround: 'c202_05',
  strategyLabelColors: ['c202_10', 'c202_30'],
  strategyLabelFont: 'c222',
  strategyAutoRenew: 'c202',
  strategyListBg: 'c202_05',
  strategyAccompany: 'c202_50',
  strategyCardDeviceIcon: 'icon_device_lite',
  selectDeviceDisableBg: 'c202_05',
  selectDeviceDisableBorder: 'c202_30',
  promotionEquityTabBg: ['c202_10', 'c202_10'],
  promotionButtonBg: ['c202', 'c202'],
  freeModalDesc: 'c212',
  freeModalButtonBg: 'c212',
  goodsUnselect: 'c212',
  strategyNoticeLessDevice: 'c212',
  goodsEquityTab: 'c202',
  upgradeGoodsEquityTab: 'c212',
  freeModalRightName: 'c212_80',
}
const pro: GradeRow = {
  ...basic,
  // Light text for the dark card. On a light background, use `goodsUnselect` instead.
  textColor: 'c215',
  cardImage: 'Card_Pro_2x',
  strategyDetailBg: 'bg_top_pro',
  goodsRenewBgColor: 'c75',
  timeColor: 'c215',
  goodsHighLightColor: 'c205',
  markerIcon: 'Commom_Type_ProPlan_2x',
  goodsSelect: 'c205',
  goodsBackGround: 'c205_05',
  strategyLabelColors: ['c205_10', 'c205_20'],
  strategyLabelFont: 'c213',
  strategyAutoRenew: 'c205',
  strategyListBg: 'c205_05',
  strategyAccompany: 'c205_50',
  strategyCardDeviceIcon: 'icon_device_pro_2x',
  selectDeviceDisableBg: 'c205_05',
  selectDeviceDisableBorder: 'c205_20',
  promotionEquityTabBg: ['c202_10', 'c202_10'],
  promotionButtonBg: ['c202', 'c202'],
  freeModalDesc: 'c40',
  strategyNoticeLessDevice: 'c215',
  goodsEquityTab: 'c72',
  upgradeGoodsEquityTab: 'c205_50',
  freeModalRightName: 'c40',
}
const aiinsight: GradeRow = {
  ...basic,
  strategyAutoRenew: 'c206',
  strategyListBg: 'c206_05',
}

/** Keyed by grade in lower case. `normal` stands for a plan without a grade. */
export const gradePalettes: Record<Grade | 'normal' | 'aiinsight', GradeRow> = {
  basic,
  plus,
  normal,
  starter,
  entry,
  pro,
  aiinsight,
}
