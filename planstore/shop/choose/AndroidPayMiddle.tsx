import {useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'
import {EmbeddedScreen} from '../../common/EmbeddedScreen'
import {LandingPlaceholder} from '../../common/LandingPlaceholder'
import {useContainer} from '../../core/containers'
import {fetchAccount} from '../../core/services/business'
import {AuthorityAcquiring, getDisplayResultNew} from '../../core/services/resources'
import {protectModuleConfig} from '../../core/settings/config'
import {canPayOutsideAppStore} from './canPayOutsideAppStore'

async function fetchCanPayOutsideAppStore(enterFrom: string): Promise<boolean> {
  const {appleFlag, supportAndroidPayProtocol} = protectModuleConfig
  const [account, authority, display] = await Promise.all([
    fetchAccount(),
    AuthorityAcquiring({authorityList: ['thirdPayment'], appleFlag: Boolean(appleFlag)}),
    getDisplayResultNew({humanActivity: '0', enterFrom, displayProtocolList: [supportAndroidPayProtocol]}),
  ])
  return canPayOutsideAppStore({account, authority, display})
}

/**
 * Landing screen for a message that offers payment outside the App Store. Continues to the camera selection if the user
 * is eligible.
 */
export function AndroidPayMiddle() {
  const {enter_from: enterFrom} = useContainer().launch
  const [startTime] = useState(Date.now)
  const {status, data: isOffered} = useLoad({load: () => fetchCanPayOutsideAppStore(enterFrom)})
  if (status === 'loading') return <LandingPlaceholder />
  if (!isOffered)
    return <EmbeddedScreen name="vipStrategyIntroduceForUser" params={{startTime, needMiddlePageCheck: false}} />
  const scene = [protectModuleConfig.messageForAndroidPayPromoteScene]
  return (
    <EmbeddedScreen
      name="vipStrategyBuySelectDevice"
      params={{startTime, scene, isFromMessageForAndroidPay: true, type: 'buy'}}
    />
  )
}
