import {t} from '@app/runtime/i18n/t'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {useState} from 'react'
import type {GiftCardPlan} from '../../common/cards/parseGiftCard'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {Device} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {CameraSelectionPage} from './CameraSelectionPage'
import {useRedeemGiftCard} from './useRedeemGiftCard'

const screenName = 'vCardExcahngeSelectCameras'

/** Page for selecting the cameras to use a gift card for. Redeems the card. */
export function GiftCardCameras() {
  const {cardNo = '', strategy} = useScreenParams<'vipStrategyBuySelectDevice'>()
  const card: Partial<GiftCardPlan> = strategy || {}
  const {sendScreenClick} = usePlanTracking()
  const redeem = useRedeemGiftCard(cardNo, card)
  const [isLimitExceeded, setLimitExceeded] = useState(false)

  function submit(cameras: readonly Device[]) {
    const isShare = cameras.some(camera => camera.isShare)
    sendScreenClick({v_element_id: 'vCardUse_cardUse', v_screen_name: screenName, v_is_shared_device: isShare})
    redeem(cameras)
  }

  return (
    <CameraSelectionPage
      screenName={screenName}
      isPlatformCard={card.cardType === 'PaasVipStrategy'}
      goodsId={card.goodsId}
      limits={{
        limit: Number(card.channelNum) || 0,
        card: card.goodsId ? 'withOffer' : 'withoutOffer',
        onFull: () => setLimitExceeded(true),
      }}
      submitLabel={t('service.action.activate')}
      submitId="GiftCard_selectDevice_ok_b79a8b"
      onSubmit={submit}
    >
      <SimpleModal
        visible={isLimitExceeded}
        title={t('commont.tip.text')}
        content={t('service_voucher_select_device_lens_exceed_popup')}
        buttons={{confirm: t('button.ok')}}
        onCancel={() => setLimitExceeded(false)}
        onConfirm={() => setLimitExceeded(false)}
      />
    </CameraSelectionPage>
  )
}
