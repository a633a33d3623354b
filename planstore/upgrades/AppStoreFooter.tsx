import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useFocusedRaceGuard} from '@app/runtime/screen/useFocusedRaceGuard'
import {FooterButton} from '../common/look/FooterButton'
import type {CurrentOffers} from '../common/pay/order/isOfferStillValid'
import {toPriceTag} from '../common/prices/toPriceTag'
import type {StrategyDetail} from '../core/records/types'
import type {Routes} from '../core/routes'
import {showFailure} from '../core/showFailure'
import {AppStorePriceTerms} from './AppStorePriceTerms'
import type {PricedGoods} from './upgradeGoods'
import {useBuyAppStoreUpgrade} from './useBuyAppStoreUpgrade'

interface AppStoreFooterProps {
  priced: PricedGoods
  currentOffers: CurrentOffers
  /** Returns the current plan, which may have to be fetched first. */
  getPlan(): Promise<StrategyDetail>
  params: Routes['vipStrategyUpgrade']
  onPress(): void
}

/** Footer with the button that buys the upgrade in the App Store. */
export function AppStoreFooter({priced: {goods, now}, currentOffers, getPlan, params, onPress}: AppStoreFooterProps) {
  const {deviceId = '', channelId, productId, isShare} = params
  // Depending on the previous screen, the number of lenses is passed under either name.
  const {multiViewNum, multiView = multiViewNum} = params
  const buyInAppStore = useBuyAppStoreUpgrade(currentOffers)
  const startRequest = useFocusedRaceGuard()

  async function buy() {
    const isCurrent = startRequest()
    onPress()
    try {
      const device = {deviceId, channelId, productId, multiView}
      const tapped = {goods, tag: toPriceTag(goods, now)}
      const plan = await getPlan()
      // Buy nothing if the user has left the screen in the meantime.
      if (isCurrent()) await buyInAppStore({tapped, plan, device, isDeviceShare: String(isShare)})
    } catch (failure) {
      reportError(failure)
      if (isCurrent()) showFailure(failure, t('error.operateFail'))
    }
  }
  return (
    <FooterButton
      label={t('mobile_common_go_on')}
      elementId="vipStrategyUpgrade_IOSStrategyUpgrade_9377o5"
      onPress={() => void buy()}
    >
      <AppStorePriceTerms goods={goods} text={t('service_upgrade_page_ios_tips')} />
    </FooterButton>
  )
}
