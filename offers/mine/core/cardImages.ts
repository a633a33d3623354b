import {createRemoteImages, getPluginImageFolder} from '@app/runtime/remoteImages'
import {buildInfo} from './buildInfo'
import {getServiceStyle} from './serviceStyles'

/** Card images for light and dark mode. */
const {source: getImage} = createRemoteImages(
  `
  vip_bg_big_light vip_bg_big_dark
  zoravEzav_bg_big_light zoravEzav_bg_big_dark
  aiIinsight_bg_big_light aiIinsight_bg_big_dark
  me_banner_vipStrategy_bg_nor me_banner_vipStrategy_bg_dark
  me_banner_vipStrategy_icon_nor me_banner_vipStrategy_icon_dark
  me_banner_zoravezav_bg_nor me_banner_zoravezav_bg_dark
  me_banner_zoravezav_icon_nor me_banner_zoravezav_icon_dark
  me_banner_aiinsight_bg_nor me_banner_aiinsight_bg_dark
  me_banner_aiinsight_icon_nor me_banner_aiinsight_icon_dark
  `,
  {path: () => getPluginImageFolder(buildInfo.name)},
)

export type Mode = 'light' | 'dark'

/** Returns the image of a card in a row. */
export const getRowImage = (kind: string, mode: Mode) =>
  getImage(`${getServiceStyle(kind).rowImageName}_bg_big_${mode}`)

/** Returns the background and icon of a card on its own. */
export function getWideImages(kind: string, mode: Mode) {
  const {wideImageName} = getServiceStyle(kind)
  const suffix = mode === 'dark' ? 'dark' : 'nor'
  return {
    background: getImage(`me_banner_${wideImageName}_bg_${suffix}`),
    icon: getImage(`me_banner_${wideImageName}_icon_${suffix}`),
  }
}
