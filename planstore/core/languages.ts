import {appLangaugeToLanguageForScripts} from '@app/runtime/i18n/languageCodes'
import {protectModuleConfig} from './config'

/** The server's key of the promotion film in the app's language. Indonesian has two codes, but one film. */
export function getVideoUrlByLangugae(): string {
  const code = appLangaugeToLanguageForScripts(protectModuleConfig.lang, 'en')
  return `vas_vip_promotion_video_pro_${code === 'in' ? 'id' : code}`
}
