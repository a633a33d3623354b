import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {FootButton} from '../../common/look/FootButton'
import {priceTag} from '../../common/prices/priceTag'
import type {StrategyDetail} from '../../core/records/types'
import type {Routes} from '../../core/routes'
import {tellFailed} from '../../core/tellFailed'
import {AppStoreTerms} from './AppStoreTerms'
import {useAppStoreUpgrade} from './useAppStoreUpgrade'
import type {PricedOffer} from './usePricedOffer'

interface AppStoreFootProps {
  choice: PricedOffer
  readPlan(): Promise<StrategyDetail>
  params: Routes['vipStrategyUpgrade']
  onPress(): void
}

/** Leads to the App Store, with an order for the plan's cameras. */
export function AppStoreFoot({choice, readPlan, params, onPress}: AppStoreFootProps) {
  const {deviceId = '', channelId, productId, multiView, isShare} = params
  const {goods, now} = choice.priced
  const buyInAppStore = useAppStoreUpgrade(choice.onSale)

  async function buy() {
    onPress()
    try {
      const device = {deviceId, channelId, productId, multiView}
      await buyInAppStore({
        goods,
        tag: priceTag(goods, now),
        plan: await readPlan(),
        device,
        isDeviceShare: String(isShare),
      })
    } catch (failure) {
      reportError(failure)
      tellFailed(failure, t('error.operateFail'))
    }
  }
  return (
    <FootButton
      shadow
      label={t('mobile_common_go_on')}
      elementId="vipStrategyUpgrade_IOSStrategyUpgrade_9377o5"
      onPress={() => void buy()}
    >
      <AppStoreTerms goods={goods} text={t('service_upgrade_page_ios_tips')} />
    </FootButton>
  )
}
