import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {BusyButton} from '../../common/look/BusyButton'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {ServiceTipsNotes} from '../../common/plans/ServiceTipsNotes'
import {string2bool} from '../../core/devices'
import {parseBenefits} from '../../core/records/parseBenefits'
import {GiftCardEquityList} from './GiftCardEquityList'
import {GiftCardPlanCard} from './GiftCardPlanCard'
import {screen, type useGiftCardPage} from './useGiftCardPage'

/** Popup that shows the plan on a gift card before the card is redeemed. */
export function GiftCardPlanPopup({page}: {page: ReturnType<typeof useGiftCardPage>}) {
  const {plan, popup, closePopup, hasDevice, isShare, isUsing, confirmPlan} = page
  const {c40} = usePluginTheme().colors
  const {width, height} = useWindowDimensions()
  const benefits = parseBenefits(plan?.attrList)
  const isOldCard = string2bool(plan?.isNewCard) === false
  return (
    <Popup visible={popup === 'plan'} title={t('gift.strategy.title')} bodyStyle={styles.popup} onClose={closePopup}>
      <TrackedScrollView
        v_screen_name={screen}
        v_is_shared_device={isShare}
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, {maxHeight: height * 0.7}]}
        contentContainerStyle={styles.content}
      >
        {isOldCard && (
          <AppText size={13} color={c40} style={styles.note}>
            {t('gift.strategy.plusStrategyTips')}
          </AppText>
        )}
        {plan && <GiftCardPlanCard strategy={plan} width={width - 80} fromDevice={hasDevice} />}
        <AppText role="heading" size={18} color={c40} style={styles.heading}>
          {t('equity.equityTips')}
        </AppText>
        <ServiceTipsNotes rightsList={benefits} />
        <GiftCardEquityList equityList={benefits} type={plan?.level?.toLowerCase() ?? ''} />
      </TrackedScrollView>
      <BusyButton elementId="GiftCard_pupup_ok_b79a8b" isBusy={isUsing} onPress={confirmPlan}>
        {t(hasDevice ? 'service.action.activate' : 'service_subscribe_select_cameras')}
      </BusyButton>
    </Popup>
  )
}

const styles = StyleSheet.create({
  popup: {paddingBottom: 20},
  scroll: {flexGrow: 0, flexShrink: 1, marginBottom: 15},
  content: {gap: 15},
  note: {lineHeight: 19},
  heading: {fontWeight: 'bold'},
})
