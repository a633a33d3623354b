import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parsePersonalizedContent} from '../../core/personalization'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'

/** The server's responses about the user, unparsed. */
interface PaymentChecks {
  account: unknown
  authority: unknown
  display: unknown
}

/** Whether a user who pays through the App Store is offered other payment methods. */
export function canPayOutsideAppStore({account, authority, display}: PaymentChecks): boolean {
  const country = parseString(toRecord(account)?.country)
  const isInUS = country.toLowerCase() === 'us'
  const isPermitted = toRecord(authority)?.thirdPayment === true
  const isInReleaseGroup = getTestGroup(display) === 'release_group'
  return !isInUS && isPermitted && isInReleaseGroup && enabledSupportBuy
}

/** Returns the user's group in the gradual release of other payment methods. */
function getTestGroup(display: unknown): string | undefined {
  const items = parsePersonalizedContent(display)
    .filter(({protocol}) => protocol === protectModuleConfig.supportAndroidPayProtocol)
    .flatMap(content => content.items)
  return items.find(({type}) => type === 'interaction')?.content
}
