import {getImageUrl, ORIGIN_PLACEHOLDER} from '../../originPlaceholder'
import type {Fields} from '../../types'

const createIntroduction = (feature: string, image: string, content: string) => ({
  [`service_introduction_${feature}_pic`]: {url: getImageUrl(`card ${image}`)},
  [`service_introduction_${feature}_text`]: {content},
})

/** Texts, images and videos that plug-ins request by key. */
export const resources: Record<string, Fields> = {
  vas_vip_promotion_video_pro_default: {
    url: `${ORIGIN_PLACEHOLDER}/webfrontstatic/sample/plans.mp4`,
    icon: getImageUrl('card human'),
  },
  vipIntroduceVideo: {url: `${ORIGIN_PLACEHOLDER}/webfrontstatic/sample/plans.mp4`, icon: getImageUrl('card camera')},
  ...createIntroduction('CloudStorage', 'cloud', 'Your recordings are safe, even if the camera is stolen.'),
  ...createIntroduction('AiDetection', 'human', 'Tells people, pets, vehicles and packages apart.'),
  ...createIntroduction('DeviceShare', 'share', 'Let your family view your cameras, too.'),
  ...createIntroduction('SDcardDownload', 'save', 'Download recordings from the memory card to your phone.'),
  ...createIntroduction('DeviceGuard', 'guard', 'Get notified when a camera needs attention.'),
  ...createIntroduction('SecurityReport', 'calendar', 'Everything that happened this week, on one page.'),
  vas_pet_strategy_record_title: {content: 'Pet care'},
  vas_pet_strategy_record_desc: {content: "A video of your pet's day, every evening"},
  vas_pet_strategy_record_img: {url: getImageUrl('card pet')},
  floatCard_title_AIInsightHumanMsg_ENTRANCE_MONITORING: {content: "See who's at the door"},
  // The app must ignore the blank `url` and use `content`.
  floatCard_image_AIInsightHumanMsg_ENTRANCE_MONITORING: {url: ' ', content: getImageUrl('card human')},
  floatCard_title_AIInsightHumanMsg_YARD_MONITORING: {content: "See who's in your yard"},
}

/** Texts, images and colors of current promotions. Plug-ins get all of them without requesting keys. */
export const promotionResources: Record<string, string | Fields> = {
  vas_serviceList_banner_titleColor_vip_basic_2025: {color: '#0B5FFF'},
  // The app must ignore this resource, because an image has no color.
  vas_serviceList_banner_labelBgA_using_: 'https://example.com/not-a-color.png',
  vas_vip_introduce_banner_bg_spring: getImageUrl('offer spring'),
  vas_vip_introduce_banner_title_spring: {content: 'Spring offer: 20% off all plans', color: '#1B3A8A'},
  vas_myRecommend_aiInsight_cornerBgA: {color: '#7B61FF'},
  vas_myRecommend_aiInsight_cornerBgB: {color: '#4BE4FF'},
}
