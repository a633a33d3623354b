import {pluginFolder, remotePictures} from '@app/runtime/remotePictures'
import {buildInfo} from './buildInfo'

/** The cards' pictures, light and dark: a whole one for a card in a row; a background and an icon for one that stands alone. */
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

/** Kinds without pictures of their own take the cloud plan's. */
export function cardPictures(kind: string, mode: Mode) {
  const {whole, parts} = words[isStyled(kind) ? kind : 'vipStrategy']
  const end = mode === 'dark' ? 'dark' : 'nor'
  return {
    whole: source(`${whole}_bg_big_${mode}`),
    background: source(`me_banner_${parts}_bg_${end}`),
    icon: source(`me_banner_${parts}_icon_${end}`),
  }
}
