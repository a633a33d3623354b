import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parsePersonalizedContent} from '../../core/personalization'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'

interface PaymentChecks {
  account: unknown
  authority: unknown
  display: unknown
}

/** Whether a user who pays through the App Store is offered other payment methods. */
export function canPayOutsideAppStore({account, authority, display}: PaymentChecks): boolean {
  const {supportAndroidPayProtocol} = protectModuleConfig
  const group = parsePersonalizedContent(display)
    .filter(({protocol}) => protocol === supportAndroidPayProtocol)
    .flatMap(({items}) => items)
    .find(({type}) => type === 'interaction')?.content
  return (
    parseString(toRecord(account)?.country).toLowerCase() !== 'us' &&
    toRecord(authority)?.thirdPayment === true &&
    group === 'release_group' &&
    enabledSupportBuy
  )
}
