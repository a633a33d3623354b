import {edition} from '@app/runtime/edition'
import {t} from '@app/runtime/i18n/t'
import {isOEM, serviceName} from '../editionSwitches'

const levels: Record<string, {text: string; key: string}> = {
  starter: {text: 'Starter', key: 'equity.BigTtile.Starter'},
  entry: {text: 'Lite', key: 'equity.BigTtile.Entry'},
  basic: {text: 'Basic', key: 'equity.BigTtile.Basic'},
  plus: {text: 'Plus', key: 'equity.BigTtile.Plus'},
  pro: {text: 'Pro', key: 'vasGoods:service_pro_plan_title'},
}

/** The full name of a grade's plans. Other editions put their own service's name before it. */
export function gradeName(grade = ''): string {
  const level = levels[grade.toLowerCase()]
  if (!isOEM) return t(level?.key ?? 'vasGoods:qz_protect_headline')
  return level ? `${serviceName} ${level.text}` : `${edition.config.brandName} ${grade}`
}
