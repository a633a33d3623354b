import {pluginFolder, remotePictures} from '@app/runtime/remotePictures'
import {buildInfo} from './buildInfo'

/**
 * Images of the cards for light and dark mode: a single image for a card in a row, or a background and an icon for a
 * card on its own.
 */
const {source} = remotePictures(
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
  {path: () => pluginFolder(buildInfo.name)},
)

const words = {
  vipStrategy: {whole: 'vip', parts: 'vipStrategy'},
  zoravEzavStrategy: {whole: 'zoravEzav', parts: 'zoravezav'},
  aiInsightStrategy: {whole: 'aiIinsight', parts: 'aiinsight'},
} as const
export type StyledKind = keyof typeof words
export type Mode = 'light' | 'dark'

export const isStyled = (kind: string): kind is StyledKind => Object.hasOwn(words, kind)

/** Returns the images of a card. Kinds without images of their own use those of the cloud plan. */
export function cardPictures(kind: string, mode: Mode) {
  const {whole, parts} = words[isStyled(kind) ? kind : 'vipStrategy']
  const end = mode === 'dark' ? 'dark' : 'nor'
  return {
    whole: source(`${whole}_bg_big_${mode}`),
    background: source(`me_banner_${parts}_bg_${end}`),
    icon: source(`me_banner_${parts}_icon_${end}`),
  }
}
