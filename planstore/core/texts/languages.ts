import {appLangaugeToLanguageForScripts} from '@app/runtime/i18n/languageCodes'
import {protectModuleConfig} from '../settings/config'

/** Languages whose film has another code, or that have none. */
const films: Record<string, string> = {in: 'id', bn: 'en'}

/** The server's key of the promotion film in the app's language. */
export function getVideoUrlByLangugae(): string {
  const code = appLangaugeToLanguageForScripts(protectModuleConfig.lang, 'en')
  return `vas_vip_promotion_video_pro_${films[code] ?? code}`
}
