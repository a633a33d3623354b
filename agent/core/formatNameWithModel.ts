import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import type {Subject} from './types'

/** Returns a device's name with its model, such as "Garden (KIT-100)". Homes and scenes have only a name. */
export function formatNameWithModel({name, detail}: Subject): string {
  if (!detail) return name
  return getPunctuation().isWide ? `${name}（${detail}）` : `${name} (${detail})`
}
