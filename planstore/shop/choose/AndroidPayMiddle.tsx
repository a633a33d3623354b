import {useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'
import {RouteInPlace} from '../../common/RouteInPlace'
import {UndecidedPage} from '../../common/UndecidedPage'
import {useContainer} from '../../core/containers'
import {getAccount} from '../../core/services/business'
import {AuthorityAcquiring, getDisplayResultNew} from '../../core/services/resources'
import {protectModuleConfig} from '../../core/settings/config'
import {paysOutsideStore} from './paysOutsideStore'

async function askPayment(enterFrom: string): Promise<boolean> {
  const {appleFlag, supportAndroidPayProtocol} = protectModuleConfig
  const [account, authority, display] = await Promise.all([
    getAccount(),
    AuthorityAcquiring({authorityList: ['thirdPayment'], appleFlag: Boolean(appleFlag)}),
    getDisplayResultNew({humanActivity: '0', enterFrom, displayProtocolList: [supportAndroidPayProtocol]}),
  ])
  return paysOutsideStore({account, authority, display})
}

/**
 * Landing screen for a message that offers payment outside the App Store. Continues to the camera selection if the user
 * is eligible.
 */
export function AndroidPayMiddle() {
  const {enter_from: enterFrom} = useContainer().launch
  const [startTime] = useState(Date.now)
  const {status, data: isOffered} = useLoad({load: () => askPayment(enterFrom)})
  if (status === 'loading') return <UndecidedPage />
  if (!isOffered)
    return <RouteInPlace name="vipStrategyIntroduceForUser" params={{startTime, needMiddlePageCheck: false}} />
  const scene = [protectModuleConfig.messageForAndroidPayPromoteScene]
  return (
    <RouteInPlace
      name="vipStrategyBuySelectDevice"
      params={{startTime, scene, isFromMessageForAndroidPay: true, type: 'buy'}}
    />
  )
}
