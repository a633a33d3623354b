import {edition} from '@app/runtime/edition/edition'
import {getRemoteImage, type RemoteImageSource} from '@app/runtime/remoteImages'

/** Server folder of the images in `newFiles`. Those in `files` are in `edition.config.serviceImageFolder`. */
const newFolder = '/webfrontstatic/staticresource/drelmobusinessui/'

const files = {
  promotion_expire: 'search_empty@2x.png',
  pic_kfdy: 'pic_kfdy.png',
  pic_cjwt: 'pic_cjwt.png',
  icon_zn: 'icon_zn.png',
  icon_jc: 'icon_jc.png',
  icon_dianhua: 'icon_dianhua.png',
  bg_guanliye_top_kfdy: 'bg_guanliye_top_kfdy.png',
  defaultCouponContainbg: 'bg_jieshaoye_youhuiquan-min.png',
  defaultCouponIndexBg: 'bg_jieshaoye_youhuiquanmokuai.png',
  defaultCouponModalBg: 'bg_tip_popup_youhuiquan-min.png',
  defaultCouponModalCouponBg: 'bg_tip_youhuiquan-min.png',
  bg_quan_er: 'coupon-background.png',
  bg_quan_san: 'coupon-background-2.png',
  bg_discount: 'pic_sale_bj.png',
  discount_bg_one: 'bg_quan_one_new@2x.png',
  discount_bg_two: 'discount_bg_two@2x.png',
  discount_bg_three: 'discount_bg_three.png',
  paypalIcon: 'paypalIcon.png',
  momopay: 'momopay-1670565477.png',
  appleIcon: 'Icon_apple.png',
  AgentGuideBg: 'AgentGuideBG.png',
  ai_agent_child: 'ai_agent_child.png',
  ai_agent_door: 'ai_agent_door.png',
  ai_agent_old: 'ai_agent_old.png',
  ai_agent_pet: 'ai_agent_pet.png',
  ai_agent_store: 'ai_agent_store.png',
  ai_agent_yard: 'ai_agent_yard.png',
  ai_agent_other: 'ai_agent_other.png',
  icon_success: 'icon_success.png',
  pic_nodevice: 'pic_nodevice@2x.jpeg',
  noNormalBig_min: 'noNormalBig-min.png',
  shapeDetectionImageIcon: 'shapeDetectionImageIcon.png',
  shapeDetectionImageImg: 'shapeDetectionImageImg.png',
  shapeDetectionImageBg: 'shapeDetectionImageBg.png',
  ai_agent_mian_gate_new: 'ai_agent_mian_gate_new.png',
  AI_agent_entrance_new: 'AI_agent_entrance_new.png',
  AI_agent_indoor_new: 'AI_agent_indoor_new.png',
  AI_agent_yard_new: 'AI_agent_yard_new.png',
  Card_Basic: 'Card_Basic.png',
  Card_Plus: 'Card_Plus.png',
  Card_Starter: 'Card_Starter_InPopup.png',
  Card_Entry: 'Card_Entry.png',
  Card_Pro: 'Card_Pro.png',
  Commom_Type_BasicPlan: 'Commom_Type_BasicPlan.png',
  Commom_Type_PlusPlan: 'Commom_Type_PlusPlan.png',
  Commom_Type_StarterPlan: 'Commom_Type_StarterPlan.png',
  Commom_Type_EntryPlan: 'Commom_Type_EntryPlan.png',
  Commom_Type_ProPlan: 'Commom_Type_ProPlan.png',
  freeButtonBg: 'freeButtonBg.png',
  shapeRecognitionIcon: 'shapeRecognitionIcon2X.png',
  recordsOnEvents: 'sdcard_mode_alarmvideo%201@2x.png',
  recordsAllDay: 'sdcard_mode_alldayvideo-1744888808.png',
} as const

const newFiles = {
  NormalFreeBg: 'd1tscrn9k27l7z5x6b3f7zfz2l3ketet.png',
  normalShapeRecognitionIcon: '41ii2h4gkrtgnzb35zfqbecp1k72ihbg.png',
  resultSuccessImage: 'n8fdibzpsss08ngx2xacxkcqhhxtd76f.png',
  resultFailImage: '2ck3tihmp063spzp7pc8fcgrt99b2k6b.png',
} as const

export type BusinessImageName = keyof typeof files | keyof typeof newFiles

const isNewFile = (name: BusinessImageName): name is keyof typeof newFiles => name in newFiles

/** Returns a remote image by its name. `getImage` may have another image with the same name. */
export function getBusinessImage(name: BusinessImageName): RemoteImageSource {
  const path = isNewFile(name) ? newFolder + newFiles[name] : edition.config.serviceImageFolder + files[name]
  return getRemoteImage(path)
}
