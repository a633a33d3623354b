import {createRemoteImages, getPluginImageFolder} from '@app/runtime/remoteImages'
import {buildInfo} from './buildInfo'

/**
 * Card images for light and dark mode. A card in a row has a single image, a card on its own a background and an icon.
 */
const {source} = createRemoteImages(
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

const imageNames = {
  vipStrategy: {singleName: 'vip', layeredName: 'vipStrategy'},
  zoravEzavStrategy: {singleName: 'zoravEzav', layeredName: 'zoravezav'},
  aiInsightStrategy: {singleName: 'aiIinsight', layeredName: 'aiinsight'},
} as const
export type StyledKind = keyof typeof imageNames
export type Mode = 'light' | 'dark'

export const hasOwnStyle = (kind: string): kind is StyledKind => Object.hasOwn(imageNames, kind)

/** Returns the images of a card. Services without images of their own use those of the cloud plan. */
export function getCardImages(kind: string, mode: Mode) {
  const {singleName, layeredName} = imageNames[hasOwnStyle(kind) ? kind : 'vipStrategy']
  const suffix = mode === 'dark' ? 'dark' : 'nor'
  return {
    singleImage: source(`${singleName}_bg_big_${mode}`),
    background: source(`me_banner_${layeredName}_bg_${suffix}`),
    icon: source(`me_banner_${layeredName}_icon_${suffix}`),
  }
}
