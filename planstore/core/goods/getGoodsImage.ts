import {edition} from '@app/runtime/edition/edition'
import {getRemoteImage, type RemoteImageSource} from '@app/runtime/remoteImages'

/** Folder of `noPlanTopBkgImg`. The folder of all other images depends on the edition. */
const noPlanImageFolder = '/webfrontstatic/staticresource/drelmogoodsnew/'

const files = {
  paypalIcon: 'paypalIcon.png',
  momopay: 'momopayIcon.png',
  appleIcon: 'Icon_apple.png',
  moreDeviceIcon: 'more_device.png',
  ai_sign: 'ai_sign@2x.png',
  bg_goodsEquity_entry: 'bg_top_entry.png',
  bg_goodsEquity_basic: 'bg_top_basic.png',
  bg_goodsEquity_plus: 'bg_top_plus.png',
  bg_goodsEquity_pro: 'bg_top_pro.png',
  cardEntryWithShadow: 'card_entry_p.png',
  cardBasicWithShadow: 'card_basic_p.png',
  cardPlusWithShadow: 'card_plus_p.png',
  cardProWithShadow: 'card_pro_p.png',
  cameraIconEntry: 'icon_device_entry.png',
  cameraIconBasic: 'icon_device_basic.png',
  cameraIconPlus: 'icon_device_plus.png',
  cameraIconPro: 'icon_device_pro.png',
  cornerMarkerEntry: 'Commom_Type_EntryPlan@2x.png',
  cornerMarkerBasic: 'Commom_Type_BasicPlan@2x.png',
  cornerMarkerPlus: 'Commom_Type_PlusPlan@2x.png',
  cornerMarkerPro: 'Commom_Type_ProPlan@2x.png',
  defaultDevicePic: 'device_default.png',
  cardWithShadowAiInsight: 'cardWithShadowAiInsight2.png',
  bg_goodsEquity_AiInsight: 'bg_goodsEquity_AiInsight.png',
  recommendRightsBkgPlus: 'recommendRightsBkgPlus.png',
  recommendRightsBkgPro: 'recommendRightsBkgPro.png',
  recommendRightsBkgBasic: 'recommendRightsBkgBasic.png',
  recommendRightsBkgEntry: 'recommendRightsBkgEntry.png',
  modifyBkgPro: 'modify_bg_Pro@2x.png',
  modifyBkgPlus: 'modify_bg_Plus@2x.png',
  modifyBkgBasic: 'modify_bg_Basic@2x.png',
  modifyBkgEntry: 'modify_bg_Lite@2x.png',
  modifyCardPro: 'modify_card_Pro@2x.png',
  modifyCardPlus: 'modify_card_Plus@2x.png',
  modifyCardBasic: 'modify_card_Basic@2x.png',
  modifyCardEntry: 'modify_card_Lite@2x.png',
  modifyDoubt: 'common_nav_doubt_line.png',
  kvAiProBuyPic: 'value_buy_pic_aipro.png',
  kvAiProCardBorder: 'value_kv_pic_ai_colorful_second.png',
  kvCheckd: 'value_buy_icon_seleted_on.png',
  kvUncheckd: 'value_buy_icon_seleted_off.png',
  kvDefaultChannel: 'PIC_Channel_default.png',
  priceDetailUp: 'value_icon_arrow_up.png',
  priceDetailDown: 'value_icon_arrow_down.png',
  paySuccessKv: 'resultImg.png',
  paySuccessIconKv: 'kv_Success_Icon.png',
  currentGoodsIconKv: 'value_buy_icon_currentsubscription.png',
  darkModeBuyButtonBkg: 'bg_pay_darkmode.png',
  ribbonLeftIcon: 'ribbon_left.png',
  ribbonRightIcon: 'ribbon_right.png',
  rightsLinearIcon: 'rights_linear_icon.png',
  moreBenefitsIcon: 'more_benefits_ico.png',
  backRecallModalBkg: 'back_recall_modal_bkg.png',
  starsRecommendIcon: 'stars_recommend_icon.png',
  selectedAnnualGoodsCardBkg: 'recommend_goodscard_bkg.png',
  noPlanTopBkgImg: 'bkb498b4sigc0cmks12fxc6haat2iacz.png',
} as const

export type GoodsImageName = keyof typeof files

/** Returns a remote image of the shop by name. */
export function getGoodsImage(name: GoodsImageName): RemoteImageSource {
  const folder = name === 'noPlanTopBkgImg' ? noPlanImageFolder : edition.config.shopImageFolder
  return getRemoteImage(folder + files[name])
}
