import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {readThings} from '../../core/display'
import {protectModuleConfig} from '../../core/settings/config'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'

interface Answers {
  account: unknown
  authority: unknown
  display: unknown
}

/** Whether a user who pays through the App Store is offered other payment methods. */
export function paysOutsideStore({account, authority, display}: Answers): boolean {
  const {supportAndroidPayProtocol} = protectModuleConfig
  const group = readThings(display)
    .filter(({protocol}) => protocol === supportAndroidPayProtocol)
    .flatMap(({items}) => items)
    .find(({type}) => type === 'interaction')?.content
  return (
    text(recordOf(account)?.country).toLowerCase() !== 'us' &&
    recordOf(authority)?.thirdPayment === true &&
    group === 'release_group' &&
    enabledSupportBuy
  )
}
