import {appLangaugeToLanguageForScripts} from '@app/runtime/i18n/languageCodes'
import {protectModuleConfig} from '../settings/config'

/** Languages whose video has a different code, or that use the video of another language. */
const films: Record<string, string> = {in: 'id', bn: 'en'}

/** Returns the server's key for the promotion video in the app's language. */
export function getVideoUrlByLangugae(): string {
  const code = appLangaugeToLanguageForScripts(protectModuleConfig.lang, 'en')
  return `vas_vip_promotion_video_pro_${films[code] ?? code}`
}
