import {getPluginImageFolder, getRemoteImage, type RemoteImageSource} from '@app/runtime/remoteImages'
import {buildInfo} from './buildInfo'

/** File names on the image server, by image name. */
const imageFiles = {
  ai_Daily_Summary_star: 'AI_Daily_Summary_star.png',
  newEntrance_bg_light: 'newEntrance_bg_light.png',
  newEntrance_bg_dark: 'newEntrance_bg_dark.png',
  shapeDetectionImageIcon: 'shapeDetectionImageIcon.png',
  shapeDetectionImageImg: 'shapeDetectionImageImg.png',
  shapeDetectionImageBg: 'shapeDetectionImageBg.png',
  aiInsightBg: 'bg_aiInsight.png',
  icon_shouqi: 'icon_shouqi.png',
  nextArrow: 'common_icon_nextarrow.png',
  basic_strategy_large: 'bg_vipStrategy_Basic.png',
  basic_strategy_small: 'bg_vipStrategy_Basic02.png',
  plus_strategy_large: 'bg_vipStrategy_Plus.png',
  plus_strategy_small: 'bg_vipStrategy_Plus02.png',
  entry_strategy_large: 'bg_vipStrategy_Lite.png',
  entry_strategy_small: 'bg_vipStrategy_Lite02.png',
  starter_strategy_large: 'bg_vipStrategy_Starter.png',
  starter_strategy_small: 'bg_vipStrategy_Starter02.png',
  zoravEzav_strategy_large: 'bg_Zoravezav.png',
  zoravEzav_strategy_small: 'bg_Zoravezav02.png',
  cloudStorageEmptyBackImg: 'bg_vipStrategy.png',
  SDCardStorageEmptyBackImg: 'bg_zoravezav_empty.png',
  networkErrorImg: 'mobile_common_pic_404.png',
  noServiceImg: 'pic_noservice.png',
  serviceListDefaultBgImg: 'service_vipstrategy_banner_bg_l_blackfriday.png',
  networkCardBg: 'bg_liuliangka.png',
  ai_logo_white: 'ai_logo_white.png',
}
export type OfferImageName = keyof typeof imageFiles

/** Returns the source of one of the plug-in's own images, by name. */
export const getImageSource = (name: OfferImageName): RemoteImageSource =>
  getRemoteImage(getPluginImageFolder(buildInfo.name) + imageFiles[name])
