import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {Grade} from './grades'

type Token = keyof ColorTokens

// Colors are theme tokens, and images are file names.

const basic = {
  colors: {
    textColor: 'c213',
    goodsRenewBgColor: 'c55',
    timeColor: 'c213',
    goodsHighLightColor: 'c203',
    goodsSelect: 'c203',
    goodsBackGround: 'c203_05',
    strategyLabelFont: 'c223',
    strategyAutoRenew: 'c203',
    strategyListBg: 'c203_05',
    strategyAccompany: 'c206_50',
    selectDeviceDisableBg: 'c203_05',
    selectDeviceDisableBorder: 'c203_20',
    freeModalDesc: 'c213',
    freeModalButtonBg: 'c213',
    goodsUnselect: 'c213',
    strategyNoticeLessDevice: 'c203',
    goodsEquityTab: 'c203_50',
    upgradeGoodsEquityTab: 'c213',
    freeModalRightName: 'c213_80',
  } satisfies Record<string, Token>,
  gradients: {
    strategyLabelColors: ['c203_10', 'c203_20'],
    promotionEquityTabBg: ['c203_10', 'c203_10'],
    promotionButtonBg: ['c203', 'c203'],
  } satisfies Record<string, readonly [Token, Token]>,
  images: {
    cardImage: 'Card_Basic_2x',
    strategyDetailBg: 'bg_top_basic_min',
    markerIcon: 'Commom_Type_BasicPlan_2x',
    strategyCardDeviceIcon: 'icon_device_basic',
  } satisfies Record<string, string>,
}

export interface GradePalette {
  colors: Record<keyof typeof basic.colors, Token>
  gradients: Record<keyof typeof basic.gradients, readonly [Token, Token]>
  images: Record<keyof typeof basic.images, string>
}

const plus: GradePalette = {
  colors: {
    ...basic.colors,
    textColor: 'c214',
    timeColor: 'c214',
    goodsHighLightColor: 'c204',
    goodsSelect: 'c204',
    goodsBackGround: 'c204_05',
    strategyLabelFont: 'c224',
    strategyAutoRenew: 'c204',
    strategyListBg: 'c204_05',
    strategyAccompany: 'c204_50',
    selectDeviceDisableBg: 'c204_05',
    selectDeviceDisableBorder: 'c204_30',
    freeModalDesc: 'c214',
    freeModalButtonBg: 'c214',
    goodsUnselect: 'c214',
    strategyNoticeLessDevice: 'c214',
    goodsEquityTab: 'c204_50',
    upgradeGoodsEquityTab: 'c204_50',
    freeModalRightName: 'c214_80',
  },
  gradients: {
    strategyLabelColors: ['c204_10', 'c204_30'],
    promotionEquityTabBg: ['c204_10', 'c204_10'],
    promotionButtonBg: ['c204', 'c204'],
  },
  images: {
    cardImage: 'Card_Plus_2x',
    strategyDetailBg: 'bg_top_plus_min',
    markerIcon: 'Commom_Type_PlusPlan_2x',
    strategyCardDeviceIcon: 'icon_device_plus',
  },
}

const normal: GradePalette = {
  colors: {
    ...basic.colors,
    strategyAccompany: 'c20',
    goodsEquityTab: 'c224',
    upgradeGoodsEquityTab: 'c224',
  },
  gradients: basic.gradients,
  images: {
    ...basic.images,
    strategyDetailBg: 'Bg_Starter_Purchase_2x_min',
    markerIcon: 'Commom_Type_StarterPlan1_2x',
  },
}

const starter: GradePalette = {
  colors: {
    ...basic.colors,
    strategyLabelFont: 'c221',
    strategyAutoRenew: 'c201',
    strategyListBg: 'c201_05',
    strategyAccompany: 'c42',
    goodsEquityTab: 'c224',
    upgradeGoodsEquityTab: 'c203',
    freeModalRightName: 'c211_80',
  },
  gradients: {
    ...basic.gradients,
    strategyLabelColors: ['c201_10', 'c201_30'],
  },
  images: {
    ...basic.images,
    cardImage: 'Card_Starter_InPopup_2x',
    strategyDetailBg: 'Bg_Starter_Purchase_2x_min',
    markerIcon: 'Commom_Type_StarterPlan1_2x',
  },
}

const entry: GradePalette = {
  colors: {
    ...basic.colors,
    textColor: 'c212',
    timeColor: 'c212',
    goodsHighLightColor: 'c212',
    goodsSelect: 'c202',
    goodsBackGround: 'c202_05',
    strategyLabelFont: 'c222',
    strategyAutoRenew: 'c202',
    strategyListBg: 'c202_05',
    strategyAccompany: 'c202_50',
    selectDeviceDisableBg: 'c202_05',
    selectDeviceDisableBorder: 'c202_30',
    freeModalDesc: 'c212',
    freeModalButtonBg: 'c212',
    goodsUnselect: 'c212',
    strategyNoticeLessDevice: 'c212',
    goodsEquityTab: 'c202',
    upgradeGoodsEquityTab: 'c212',
    freeModalRightName: 'c212_80',
  },
  gradients: {
    strategyLabelColors: ['c202_10', 'c202_30'],
    promotionEquityTabBg: ['c202_10', 'c202_10'],
    promotionButtonBg: ['c202', 'c202'],
  },
  images: {
    cardImage: 'Card_Entry_2x',
    strategyDetailBg: 'bg_top_entry',
    markerIcon: 'Commom_Type_EntryPlan_min_2x',
    strategyCardDeviceIcon: 'icon_device_lite',
  },
}

const pro: GradePalette = {
  colors: {
    ...basic.colors,
    // Light text for the dark card. On a light background, use `goodsUnselect` instead.
    textColor: 'c215',
    goodsRenewBgColor: 'c75',
    timeColor: 'c215',
    goodsHighLightColor: 'c205',
    goodsSelect: 'c205',
    goodsBackGround: 'c205_05',
    strategyLabelFont: 'c213',
    strategyAutoRenew: 'c205',
    strategyListBg: 'c205_05',
    strategyAccompany: 'c205_50',
    selectDeviceDisableBg: 'c205_05',
    selectDeviceDisableBorder: 'c205_20',
    freeModalDesc: 'c40',
    strategyNoticeLessDevice: 'c215',
    goodsEquityTab: 'c72',
    upgradeGoodsEquityTab: 'c205_50',
    freeModalRightName: 'c40',
  },
  gradients: {
    strategyLabelColors: ['c205_10', 'c205_20'],
    promotionEquityTabBg: ['c202_10', 'c202_10'],
    promotionButtonBg: ['c202', 'c202'],
  },
  images: {
    cardImage: 'Card_Pro_2x',
    strategyDetailBg: 'bg_top_pro',
    markerIcon: 'Commom_Type_ProPlan_2x',
    strategyCardDeviceIcon: 'icon_device_pro_2x',
  },
}

const aiinsight: GradePalette = {
  colors: {
    ...basic.colors,
    strategyAutoRenew: 'c206',
    strategyListBg: 'c206_05',
  },
  gradients: basic.gradients,
  images: basic.images,
}

/** Keyed by grade in lower case. `normal` stands for a plan without a grade. */
export const gradePalettes: Record<Grade | 'normal' | 'aiinsight', GradePalette> = {
  basic,
  plus,
  normal,
  starter,
  entry,
  pro,
  aiinsight,
}
