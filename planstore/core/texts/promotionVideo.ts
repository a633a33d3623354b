import {appLangaugeToLanguageForScripts} from '@app/runtime/i18n/languageCodes'
import {protectModuleConfig} from '../settings/config'

/** Maps language codes to video codes where they differ. There is no video in Bengali. */
const videoLanguages: Record<string, string> = {in: 'id', bn: 'en'}

/** Returns the server's key for the promotion video in the app's language. */
export function getVideoUrlByLangugae(): string {
  const code = appLangaugeToLanguageForScripts(protectModuleConfig.lang, 'en')
  return `vas_vip_promotion_video_pro_${videoLanguages[code] ?? code}`
}
